using Dapper;
using Microsoft.Data.Sqlite;
using Stage;

namespace Talvo.Server.Players;

/// <summary>Reads whatever a damaged player database still contains.</summary>
internal sealed class DamagedDatabase
{
    private const int PageSize = 4096;

    /// <summary>Position of the page count in a database file. If it is zero, SQLite uses the size of the file.</summary>
    private const int PageCountPosition = 28;

    /// <param name="emptyDatabase">A new database, which becomes a copy of the damaged one.</param>
    public DamagedDatabase(string file, string emptyDatabase)
    {
        if (!File.Exists(file) || DataFolder.IsDenied(file))
            return;
        CopyTables(file, emptyDatabase);
        // A query ends at the first damaged page. A second one, in reverse, finds the players behind it.
        foreach (var order in new[] { "uid", "uid DESC" })
            Query(emptyDatabase, database => ReadPlayers(database, order));
        Query(emptyDatabase, database => Clock = PlayerStore.ReadClock(database));
    }

    /// <summary>The players whose records can be parsed, some of them twice, and whether the record is as it was written.</summary>
    public List<(PlayerState Player, bool IsIntact)> Players { get; } = [];

    /// <summary>Null if it is damaged.</summary>
    public ServerClock.Reading? Clock { get; private set; }

    /// <summary>Copies all pages but the first, which contains only the schema and is the same in every player database.</summary>
    private static void CopyTables(string file, string emptyDatabase)
    {
        using var source = File.OpenHandle(file);
        using var target = File.OpenHandle(emptyDatabase, access: FileAccess.Write);
        for (long position = PageSize; position < RandomAccess.GetLength(source); position += PageSize)
        {
            var page = new byte[PageSize];
            try
            {
                RandomAccess.Read(source, page, position);
            }
            catch (IOException)
            {
                // A bad sector of the disk becomes an empty page.
            }
            RandomAccess.Write(target, page, position);
        }
        RandomAccess.Write(target, new byte[sizeof(int)], PageCountPosition);
    }

    private static void Query(string file, Action<SqliteConnection> read)
    {
        using var database = PlayerStore.CreateConnection(file);
        try
        {
            database.Open();
            read(database);
        }
        catch (SqliteException)
        {
            // What was read before the damaged page is kept.
        }
    }

    private void ReadPlayers(SqliteConnection database, string order)
    {
        foreach (var record in database.Query<PlayerRecord>($"{PlayerStore.SelectPlayers} NOT INDEXED ORDER BY {order}", buffered: false))
            try
            {
                Players.Add((record.Parse(), record.IsIntact));
            }
            catch (InvalidDataException)
            {
                // The copy may have this player.
            }
    }
}
