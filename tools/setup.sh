# What ./play, ./serve and ./test share: everything that a fresh machine needs. Sourced, with $root set to the repository.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_CLI_UI_LANGUAGE=en

fail() {
  echo "$1" >&2
  exit 1
}

# Runs a command as root, or fails where that would take a password.
as_root() {
  if [ "$(id -u)" = 0 ]; then "$@"; else sudo -n "$@" 2>/dev/null; fi
}

# Installs those of the named Debian packages that are missing. Other systems bring OpenGL along.
need_packages() {
  command -v dpkg-query >/dev/null || return 0
  local package missing=()
  for package in "$@"; do
    dpkg-query -W -f '${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
  done
  [ ${#missing[@]} -gt 0 ] || return 0

  local advice="Vantaro needs some packages: sudo apt-get install ${missing[*]}"
  as_root true || fail "$advice"
  echo "Installing ${missing[*]} ..." >&2
  as_root apt-get update -qq >/dev/null 2>&1 </dev/null || true
  as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" \
    >/dev/null 2>&1 </dev/null || fail "$advice"
}

need_sdk() {
  command -v dotnet >/dev/null || fail "Vantaro needs the .NET 10 SDK, but there is no 'dotnet' on the PATH."
}

set_up() {
  need_sdk
  need_packages libegl1 libgl1 libgl1-mesa-dri
}

# Builds a project or the solution, and speaks only when that fails. The projects form a chain, so more processes only cost time.
build() {
  local output
  output=$(dotnet build "$1" -c Release -v quiet -m:1 2>&1 </dev/null) || fail "$output"
}

# Builds a program of src if any code has changed since its last build, and becomes it.
start() {
  local program=$root/artifacts/bin/$1/release/Vantaro.$1.dll built=$root/artifacts/$1.stamp
  if [ ! -f "$program" ] || [ ! -f "$built" ] || [ -n "$(find "$root/src" "$root"/Directory.Build.* -newer "$built" -print -quit)" ]; then
    mkdir -p "$root/artifacts"
    touch "$built.new"
    build "$root/src/$1"
    mv -f "$built.new" "$built" 2>/dev/null || true
  fi
  exec dotnet "$program" "${@:2}"
}
