create table wins (
  name text primary key,
  player bigint not null,
  link bigint not null,
  at bigint not null
) /*clustered*/;
