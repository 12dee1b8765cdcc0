/*
 * Runs a real IPC host on a Unix socket and talks to it with plain sockets. Each test has its own
 * data folder and an initialised host that it starts itself, after any change of behaviour.
 * Request sends a text and waits for the answer, which also keeps client and host in step.
 * NumberedEcho numbers its answers so that a test can tell which handler replied, and Recorder
 * notes the calls it gets.
 */
using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Text;
using Talvo.DevTools;

namespace Talvo.Tests.DevTools;

public sealed class IPCHostTests : StageTest
{
    /// <summary>
    /// Bounds each wait for the host, so that a missing answer fails the test instead of blocking
    /// it.
    /// </summary>
    private const int TimeoutMilliseconds = 60_000;

    private readonly IPCHost _host;

    public IPCHostTests()
        : base(new() { DataFolder = Directory.CreateTempSubdirectory("ipc-").FullName }) => _host = CreateHost();

    /// <summary>
    /// The host is stopped before its folder is deleted.
    /// </summary>
    public override void Dispose()
    {
        _host.Stop();
        base.Dispose();
        Directory.Delete(Path.GetDirectoryName(_host.RootLocation)!, recursive: true);
    }

    [Fact]
    public void Each_client_has_a_handler_that_gets_its_text_once_a_line_feed_has_arrived()
    {
        _host.Start();
        // Starting a running host again has no effect, whereas a second host on the same file is
        // refused.
        _host.Start();
        using var first = Connect();
        using var second = Connect();

        first.Send("unfinished"u8);
        // Two lines sent together arrive as one message, hence the single number. The pending text
        // of the first client does not get mixed in.
        Assert.Equal("1 ONE\nTWO\n", Request(second, "one\ntwo\n"));
        // The held text is joined with the rest once the line feed comes. The number is 1 again
        // because this client has its own handler.
        Assert.Equal("1 UNFINISHED LINE\n", Request(first, " line\n"));
        Assert.Equal("2 THREE\n", Request(second, "three\n"));
    }

    [Fact]
    public void A_client_that_closes_within_a_line_is_closed_without_a_message()
    {
        _host.SetBehaviour<Recorder>();
        _host.Start();

        using (var client = Connect())
            client.Send("unfinished"u8);

        // The first recorded call must be the closing, which shows that the half line was not
        // delivered before it.
        Assert.True(Recorder.Calls.TryTake(out var call, TimeoutMilliseconds));
        Assert.Equal("closed", call);
    }

    [Fact]
    public void Stopping_signals_the_clients_and_keeps_them_connected()
    {
        _host.Start();
        using var client = Connect();
        // The answer proves that the host has accepted the client; otherwise Stop might come
        // first.
        Request(client, "hello\n");

        _host.Stop();

        Assert.Equal("\0", Receive(client));
        // The number 2 shows that the same handler is still serving this client, although new
        // connections are refused.
        Assert.Equal("2 STILL HERE\n", Request(client, "still here\n"));
        Assert.ThrowsAny<SocketException>(Connect);
    }

    [Fact]
    public void A_second_host_cannot_take_the_socket_file()
    {
        _host.Start();

        // CreateHost runs before the assertion, so the exception can only come from Start.
        var error = Assert.Throws<InvalidOperationException>(CreateHost().Start);

        Assert.Equal($"There's already a server listening on {_host.SocketFile}", error.Message);
    }

    [Fact]
    public void A_stale_socket_file_is_replaced_in_a_folder_that_only_the_user_can_enter()
    {
        // Imitates a crash: a host under another name listens, its socket file is moved to the
        // place of the tested host, and stopping it leaves that file without a listener.
        var crashed = CreateHost();
        crashed.ServiceName = "crashed";
        crashed.Start();
        File.Move(crashed.SocketFile, _host.SocketFile);
        crashed.Stop();

        _host.Start();

        using var client = Connect();
        Assert.Equal("1 HELLO\n", Request(client, "hello\n"));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute,
                File.GetUnixFileMode(_host.RootLocation)
            );
    }

    [Fact]
    public void A_file_that_is_not_a_socket_is_kept()
    {
        // The host has not been started, so the folder for the file has to be made here.
        Directory.CreateDirectory(_host.RootLocation);
        File.WriteAllText(_host.SocketFile, "notes");

        Assert.Throws<InvalidOperationException>(_host.Start);

        Assert.Equal("notes", File.ReadAllText(_host.SocketFile));
    }

    private static IPCHost CreateHost()
    {
        IPCHost host = new();
        host.Initialize();
        host.SetBehaviour<NumberedEcho>();
        return host;
    }

    private Socket Connect()
    {
        Socket client = new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified) { ReceiveTimeout = TimeoutMilliseconds };
        client.Connect(new UnixDomainSocketEndPoint(_host.SocketFile));
        return client;
    }

    private static string Request(Socket client, string text)
    {
        client.Send(Encoding.ASCII.GetBytes(text));
        return Receive(client);
    }

    private static string Receive(Socket client)
    {
        // One read of up to 100 bytes is enough for the short answers here; a longer answer would
        // be cut off.
        var buffer = new byte[100];
        return Encoding.ASCII.GetString(buffer, 0, client.Receive(buffer));
    }

    private sealed class NumberedEcho : IPCBehaviour
    {
        /// <summary>
        /// Belongs to one handler and thus to one client, so it counts the messages of that client.
        /// </summary>
        private int _count;

        public override void OnMessage(string data) => Send($"{++_count} {data.ToUpperInvariant()}");
    }

    private sealed class Recorder : IPCBehaviour
    {
        /// <summary>
        /// Static because the host creates the handlers itself and the test has no instance to ask.
        /// Taking from it waits for a call from another thread.
        /// </summary>
        public static readonly BlockingCollection<string> Calls = [];

        public override void OnMessage(string data) => Calls.Add(data);

        public override void OnClose() => Calls.Add("closed");
    }
}
