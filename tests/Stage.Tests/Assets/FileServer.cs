/*
 * Serves one fixed response over raw TCP on the loopback interface, so that tests can set the
 * status, the body and a stall point. The constructor starts the accept loop, which answers one
 * connection after the other and leaves it open. Dispose closes the connections, and stopping the
 * listener there also ends the loop.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Stage.Tests.Assets;

/// <summary>An HTTP server that responds to every request with the same file, optionally stalling part-way.</summary>
internal sealed class FileServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port; Address reads it from the started listener.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly List<TcpClient> _clients = [];

    public FileServer()
    {
        _listener.Start();
        _ = Serve();
    }

    public string Address => $"http://{_listener.LocalEndpoint}/file";
    public string Status { get; set; } = "200 OK";
    public byte[] Content { get; set; } = [];

    /// <summary>The server stalls after this many bytes and keeps the connection open.</summary>
    public int StallAfter { get; set; } = int.MaxValue;
    public int Requests { get; private set; }

    public void Dispose()
    {
        // Stopping makes a pending accept throw, which Serve takes as its signal to return.
        _listener.Stop();
        foreach (var client in _clients)
            client.Dispose();
    }

    private async Task Serve()
    {
        while (true)
        {
            TcpClient client;
            try
            {
                client = await _listener.AcceptTcpClientAsync();
            }
            catch (Exception exception) when (exception is SocketException or InvalidOperationException)
            {
                return;
            }
            _clients.Add(client);
            Requests++;
            try
            {
                await Respond(client.GetStream());
            }
            catch (Exception exception) when (exception is IOException or InvalidOperationException)
            {
                // The client disconnected, or the server was disposed.
            }
        }
    }

    private async Task Respond(NetworkStream stream)
    {
        _ = await stream.ReadAsync(new byte[4096]);
        await stream.WriteAsync(
            Encoding.ASCII.GetBytes($"HTTP/1.1 {Status}\r\nContent-Length: {Content.Length}\r\nConnection: close\r\n\r\n")
        );
        // Content-Length has announced the whole body, so with 10 bytes and a StallAfter of 4 the
        // client gets 4 and waits for 6 more.
        await stream.WriteAsync(Content.AsMemory(0, Math.Min(StallAfter, Content.Length)));
    }
}
