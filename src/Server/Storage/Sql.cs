using System.Data.Common;
using Dapper;

namespace Vantaro.Server;

/// <summary>One running transaction. Both engines take the same statements.</summary>
public sealed class Sql(DbTransaction transaction)
{
    private DbConnection Connection => transaction.Connection!;

    /// <returns>How many rows it has changed.</returns>
    public int Run(string statement, object? values = null) => Connection.Execute(statement, values, transaction);

    /// <returns>The first row, or the type's default when there is none.</returns>
    public T? One<T>(string query, object? values = null) => Connection.QueryFirstOrDefault<T>(query, values, transaction);

    public List<T> All<T>(string query, object? values = null) => Connection.Query<T>(query, values, transaction).AsList();
}
