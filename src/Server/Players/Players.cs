using System.Security.Cryptography;

namespace Vantaro.Server;

/// <summary>Player ids. They have nine digits and are public: a friend's match is joined by one.</summary>
public static class Players
{
    public const int FirstId = 100_000_000;

    public static bool IsMadeUp(long id) => id is > 0 and < FirstId;

    public static long Create(Sql sql)
    {
        while (true)
        {
            long id = RandomNumberGenerator.GetInt32(FirstId, FirstId * 10);
            if (TryCreate(sql, id))
                return id;
        }
    }

    public static bool TryCreate(Sql sql, long id)
        => sql.Run("insert into players (id) values (@id) on conflict do nothing", new { id }) == 1;
}
