-- Times are Unix seconds; a hash is SHA-256. A migration that has been released never changes: add the next one.

create table players (
  id bigint primary key,
  name text not null default '',
  rating bigint not null default 0,
  country bigint not null default -1,
  shows_picture bigint not null default 0,
  prize_week bigint not null default -1
) /*clustered*/;

create table installs (
  key_hash bytea primary key,
  player bigint not null,
  offered_week bigint not null default -1,
  token_hash bytea,
  token_player bigint,
  token_time bigint
) /*clustered*/;

create table accounts (
  player bigint primary key,
  name text not null,
  name_key text not null unique,
  password_hash text not null,
  failures bigint not null default 0,
  failed_at bigint not null default 0
) /*clustered*/;

create table nonces (
  player bigint not null,
  nonce bigint not null,
  primary key (player, nonce)
) /*clustered*/;

create table scores (
  player bigint not null,
  week bigint not null,
  board bigint not null,
  standing bigint not null,
  primary key (player, week, board)
) /*clustered*/;
create index scores_by_standing on scores (week, board, standing, player);

create table tallies (
  week bigint not null,
  board bigint not null,
  bits bigint not null,
  cell bigint not null,
  players bigint not null,
  primary key (week, board, bits, cell)
) /*clustered*/;

create table saves (
  player bigint primary key,
  version bigint not null,
  guid text not null,
  career text not null,
  files bytea not null
);

create table links (
  player bigint not null,
  other bigint not null,
  met_at bigint not null,
  invited bigint not null default 0,
  gift_day bigint not null default 0,
  primary key (player, other)
) /*clustered*/;

create table messages (
  receiver bigint not null,
  id bigint not null,
  sender bigint not null,
  kind text not null,
  sent_at bigint not null,
  read_by bytea,
  primary key (receiver, id)
) /*clustered*/;
create index read_messages on messages (sent_at) where read_by is not null;

create table coupons (
  code_hash bytea primary key,
  amount bigint not null,
  redeemed_by bigint
) /*clustered*/;

create table feedback (
  id bigint primary key,
  kind text not null,
  player bigint not null,
  text text not null,
  sent_at bigint not null
);
