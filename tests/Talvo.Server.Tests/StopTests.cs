/*
 * Checks what closing does to work still in progress: a store closed during a transaction, a
 * connection that never sends a request, and a server disposed while request bodies are
 * incomplete. The first two tests stop the fixture's server and set up their own store or server,
 * while the third disposes the fixture's server itself.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net.Sockets;
using System.Text;
using Stage;
using Talvo.Server.Players;

namespace Talvo.Server.Tests;

public class StopTests : SmallBalanceTest
{
    [Fact]
    public async Task The_database_closes_only_after_a_transaction_in_progress()
    {
        Stop();
        PlayerStore players = new(Database, mustExist: true, Clock);
        using ManualResetEventSlim started = new();
        using ManualResetEventSlim isClosing = new();
        // The two events force the order: the transaction is open before Dispose is called, and
        // only then may it go on to its read.
        var saving = Task.Run(() =>
            players.InTransaction(() =>
            {
                started.Set();
                isClosing.Wait();
                // isClosing is set just before Dispose, so the pause lets Dispose begin while the
                // read is still to come.
                Thread.Sleep(100);
                return players.Find(players.GuidsAtStart[0]);
            })
        );
        started.Wait();
        isClosing.Set();
        players.Dispose();

        Assert.NotNull(await saving);
    }

    [Fact]
    public async Task A_connection_without_a_request_from_the_client_is_closed()
    {
        Stop();
        using GameServer server = new(
            new()
            {
                DataFolder = Folder,
                PackedFolder = Packed,
                FirstRequestTimeout = TimeSpan.FromSeconds(0.1),
            }
        );
        using TestClient client = new(server.Address);
        await client.Register();
        using TcpClient stranger = new(new Uri(server.Address).Host, server.Port);

        // An orderly close would make the read return 0 bytes, so the expected IOException means
        // that the connection was broken off.
        await Assert.ThrowsAsync<IOException>(() => stranger.GetStream().ReadAsync(new byte[1]).AsTask());
        // The registered client is still served after the stranger is cut off.
        await client.Send("health_check");
    }

    [Fact]
    public async Task Unfinished_requests_neither_delay_the_end_of_the_server_nor_count_as_errors()
    {
        var address = new Uri(Address);
        // Nine body bytes are announced and only "{" is sent, so the server keeps waiting for
        // eight more.
        var head =
            $"POST {address.AbsolutePath}/health_check HTTP/1.1\r\nHost: {address.Authority}\r\nContent-Type: application/json\r\nContent-Length: 9\r\n\r\n";
        // Whether an aborted request logs an error depends on timing, so the test sends many.
        var clients = Enumerable.Range(0, 50).Select(_ => new TcpClient(address.Host, address.Port)).ToList();
        foreach (var client in clients)
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(head + "{"));
        // Once a later request has its response, the server has begun to read the others.
        await Player.Send("health_check");
        var errors = new ConcurrentQueue<string>();
        EngineLog.Written += Record;
        var timer = Stopwatch.StartNew();

        Server.Dispose();

        EngineLog.Written -= Record;
        clients.ForEach(client => client.Dispose());
        Assert.InRange(timer.Elapsed.TotalSeconds, 0, 10);
        Assert.Empty(errors);

        void Record(EngineLogEntry entry)
        {
            if (entry.Kind == EngineLogKind.Error)
                errors.Enqueue(entry.Text);
        }
    }
}
