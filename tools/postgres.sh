# A throw-away PostgreSQL cluster for the server's tests. Sourced after setup.sh.
# It lives in a temporary folder and listens on a socket there, on no port, so that any number can run side by side.

cluster=

find_postgres() {
  local initdb
  initdb=$(printf '%s\n' /usr/lib/postgresql/*/bin/initdb | sort -V | tail -1)
  [ -x "$initdb" ] || initdb=$(command -v initdb) || return 1
  postgres_bin=$(dirname "$initdb")
}

# Debian's package would make a cluster for the system and start it. Only for this installation it is told not to.
install_postgres() (
  command -v dpkg-query >/dev/null || return 1
  local setting=/etc/postgresql-common/createcluster.d/vantaro-test.conf
  as_root true || fail "Vantaro's tests need a package: sudo apt-get install postgresql"
  need_packages postgresql-common
  trap 'as_root rm -f "$setting"' EXIT
  as_root mkdir -p "$(dirname "$setting")"
  echo 'create_main_cluster = false' | as_root tee "$setting" >/dev/null
  need_packages postgresql
)

# Runs one of its programs. PostgreSQL refuses to run as root.
in_cluster() (
  local as_owner=()
  [ "$(id -u)" != 0 ] || as_owner=(setpriv --reuid postgres --regid postgres --clear-groups)
  cd "$cluster" && "${as_owner[@]}" "$postgres_bin/$1" -D "$cluster/data" "${@:2}" >>"$cluster.log" 2>&1 </dev/null
)

# Names the cluster in VANTARO_TEST_DATABASE, or fails.
start_postgres() {
  find_postgres || { install_postgres && find_postgres; } || return 1
  # Not in $TMPDIR: a socket's path must be short, and open to the cluster's owner.
  cluster=$(mktemp -d /tmp/vantaro-postgres.XXXXXX)
  [ "$(id -u)" != 0 ] || chown postgres "$cluster"
  local settings="-k $cluster -p 5432 -c listen_addresses= -c fsync=off -c max_connections=500 -c shared_buffers=64MB"
  if ! { in_cluster initdb --no-sync -A trust -U vantaro -E UTF8 --no-locale && in_cluster pg_ctl -w -o "$settings" start; }; then
    cat "$cluster.log" >&2
    return 1
  fi
  export VANTARO_TEST_DATABASE="Host=$cluster;Port=5432;Username=vantaro;Database=postgres"
}

stop_postgres() {
  [ -n "$cluster" ] || return 0
  in_cluster pg_ctl -m immediate stop || true
  rm -rf "$cluster" "$cluster.log"
}
