# Gathers the licences of all that a published program ships. Sourced after setup.sh.

# The text of one element of a package's description.
described() {
  sed -n "s:.*<$2\( [^>]*\)\{0,1\}>\(.*\)</$2>.*:\2:p" "$1" | head -1
}

# Takes a program's list of dependencies, and fills a folder: a list of all packages, and the texts that they bring.
collect_licences() {
  local cache package from description text
  cache=$(dotnet nuget locals global-packages --list | sed 's/^[^:]*: //')
  mkdir -p "$2"
  echo "This program holds the following packages. The typefaces' licences lie beside them, in content/fonts." >"$2/README.txt"

  for package in $(sed -n 's/^ *"\(runtimepack\.\)\{0,1\}\([A-Za-z0-9._-]*\/[0-9][^"]*\)": {.*/\2/p' "$1" | grep -v '^Vantaro' | sort -u); do
    from=$cache/$(tr '[:upper:]' '[:lower:]' <<<"$package")
    description=$(find "$from" -maxdepth 1 -name '*.nuspec')
    [ -n "$description" ] || fail "The licence of $package can't be found."
    printf '\n%s\n  Licence: %s\n  By %s. %s\n' "$package" "$(described "$description" license)" \
      "$(described "$description" authors)" "$(described "$description" copyright)" >>"$2/README.txt"

    # A package that only names its licence gets the system's text of it, where there is one.
    find "$from" "/usr/share/common-licenses/$(described "$description" license)" -maxdepth 1 -type f \
      \( -iname 'licen[cs]e*' -o -iname '*notices*' -o -path '/usr/share/*' \) 2>/dev/null | while read -r text; do
      cp "$text" "$2/${package%/*}-$(basename "$text")"
    done || true
  done
}
