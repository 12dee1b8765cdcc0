using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Text;
using Korvat.Core;
using Korvat.Utils;
using Stage;

namespace Talvo.DevTools;

/// <summary>
/// A Unix domain socket for test drivers, with an <see cref="IPCBehaviour"/> for each connection. The game does not start it; a test build
/// binds it, calls <see cref="SetBehaviour{T}"/> and then <see cref="Start"/>.
/// </summary>
public sealed class IPCHost : IService
{
    private const int Backlog = 100;
    private const int BufferSize = 1024;

    private readonly ConcurrentDictionary<Socket, byte> _connections = [];
    private Socket? _socket;
    private Type? _behaviourType;

    /// <summary>The folder of the socket file. If it is missing, it is created so that only this user can enter it.</summary>
    public string RootLocation { get; set; } = "";
    public string ServiceName { get; set; } = "";
    public string SocketFile => $"{RootLocation}/{ServiceName}.sock";

    public void Initialize() => (RootLocation, ServiceName) = (Path.Combine(Folders.Data, "ipc"), "korvat");

    public void SetBehaviour<T>()
        where T : IPCBehaviour, new() => _behaviourType = typeof(T);

    /// <exception cref="InvalidOperationException">Another server listens on the socket file, or the file is not a socket.</exception>
    public void Start()
    {
        if (_socket != null)
            return;
        var socket = _socket = CreateSocket();
        socket.Listen(Backlog);
        RunOnPool(() => Listener(socket));
    }

    /// <summary>Stops accepting clients. Connected ones get a zero byte as a shutdown signal and stay connected.</summary>
    public void Stop()
    {
        if (_socket == null)
            return;
        _socket.Dispose();
        _socket = null;
        foreach (var connection in _connections.Keys)
            RunOnPool(() => SignalShutdown(connection));
    }

    internal static bool IsConnectionError(Exception exception) => exception is SocketException or ObjectDisposedException;

    private Socket CreateSocket()
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(RootLocation);
        else
            Directory.CreateDirectory(RootLocation, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        UnixDomainSocketEndPoint endPoint = new(SocketFile);
        if (File.Exists(SocketFile))
        {
            if (IsListening(endPoint))
                throw new InvalidOperationException($"There's already a server listening on {SocketFile}");
            if (!IsSocket(SocketFile))
                throw new InvalidOperationException($"The file {SocketFile} is not a socket.");
            File.Delete(SocketFile);
        }
        var socket = NewSocket();
        socket.Bind(endPoint);
        return socket;
    }

    private async Task Listener(Socket socket)
    {
        try
        {
            while (true)
            {
                var connection = await socket.AcceptAsync();
                RunOnPool(() => Serve(connection));
            }
        }
        catch (Exception exception)
            when (exception is ObjectDisposedException or SocketException { SocketErrorCode: SocketError.OperationAborted })
        {
            // The host was stopped.
        }
    }

    private async Task Serve(Socket connection)
    {
        var behaviour = _behaviourType == null ? new() : (IPCBehaviour)Activator.CreateInstance(_behaviourType)!;
        behaviour.Socket = connection;
        _connections.TryAdd(connection, 0);
        try
        {
            await Receive(connection, behaviour);
        }
        catch (SocketException)
        {
            // A receive error ends the connection like a close by the client.
        }
        finally
        {
            _connections.TryRemove(connection, out _);
            using (connection)
                behaviour.OnClose();
            behaviour.Socket = null;
        }
    }

    private static async Task Receive(Socket connection, IPCBehaviour behaviour)
    {
        var buffer = new byte[BufferSize];
        StringBuilder text = new();
        while (await connection.ReceiveAsync(buffer) is > 0 and var count)
        {
            var chunk = Encoding.ASCII.GetString(buffer, 0, count);
            text.Append(chunk);
            if (!chunk.Contains('\n'))
                continue;
            behaviour.OnMessage(text.ToString());
            text.Clear();
        }
    }

    private static async Task SignalShutdown(Socket connection)
    {
        try
        {
            await connection.SendAsync(new byte[1]);
        }
        catch (Exception exception) when (IsConnectionError(exception))
        {
            Console.Error.WriteLine($"Error sending shutdown to IPC socket: {exception.Message}");
        }
    }

    private static bool IsListening(UnixDomainSocketEndPoint endPoint)
    {
        using var probe = NewSocket();
        try
        {
            probe.Connect(endPoint);
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    /// <summary>Detects a socket by the OS-specific error from opening it as a file; .NET does not report a file's type.</summary>
    private static bool IsSocket(string path)
    {
        const int linuxNoSuchDevice = 6;
        const int macNotSupported = 102;
        const int windowsCannotAccessFile = unchecked((int)0x80070780);
        try
        {
            File.OpenHandle(path, FileMode.Open, FileAccess.ReadWrite).Dispose();
            return false;
        }
        catch (IOException exception)
        {
            return exception.HResult is linuxNoSuchDevice or macNotSupported or windowsCannotAccessFile;
        }
    }

    private static Socket NewSocket() => new(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);

    private static void RunOnPool(Func<Task> work) => TaskRunner.Run(Task.Run(work), TaskScheduler.Default);
}
