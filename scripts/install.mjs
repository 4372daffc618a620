export async function install() {}
