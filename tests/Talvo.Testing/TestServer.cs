/*
 * Listens on the loopback address in the background and answers HTTP requests from a test. Listen
 * accepts connections until Dispose stops the listener, and starts Serve for each without waiting
 * for it. Serve reads one request, records it in Requests, asks Respond for the answer, writes it
 * and closes the connection. Tests set Respond or call AlwaysSend to choose the answers.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Talvo.Testing;

/// <summary>A local HTTP server that sends scripted responses and records requests.</summary>
internal sealed class TestServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which Address shows once the listener has
    /// started.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public TestServer()
    {
        _listener.Start();
        Task.Run(Listen);
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    public ConcurrentQueue<ReceivedRequest> Requests { get; } = [];

    /// <summary>A null response closes the connection.</summary>
    public Func<ReceivedRequest, Task<TestResponse?>> Respond { get; set; } = _ => Task.FromResult<TestResponse?>(TestResponse.Json("{}"));

    public void AlwaysSend(TestResponse? response) => Respond = _ => Task.FromResult(response);

    public void Dispose() => _listener.Dispose();

    private async Task Listen()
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
                // Disposing the listener makes the pending accept throw, which ends the loop.
                return;
            }
            _ = Serve(client);
        }
    }

    private async Task Serve(TcpClient client)
    {
        using var line = client;
        try
        {
            await Serve(client.GetStream());
        }
        catch (IOException)
        {
            // The client disconnected.
        }
    }

    private async Task Serve(NetworkStream stream)
    {
        var request = await Read(stream);
        // Recorded before Respond runs, so a test can see a request whose answer is still pending.
        Requests.Enqueue(request);
        if (await Respond(request) is not { } response)
            return;
        // With a body of 10 bytes and Withheld at 5, the header announces 15 and the client waits
        // for the rest.
        var head =
            $"HTTP/1.1 {response.Status}\r\nContent-Length: {response.Body.Length + response.Withheld}\r\nConnection: close\r\n"
            + (response.Type == null ? "" : $"Content-Type: {response.Type}\r\n")
            + (response.Encoding == null ? "" : $"Content-Encoding: {response.Encoding}\r\n");
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head + "\r\n"));
        await stream.WriteAsync(response.Body);
        // Keeps the connection open until the client sends something or leaves; otherwise the
        // client would see it close instead of a stalled download.
        if (response.Withheld > 0)
            await stream.ReadAtLeastAsync(new byte[1], 1, throwOnEndOfStream: false);
    }

    private static async Task<ReceivedRequest> Read(NetworkStream stream)
    {
        var head = new List<byte>();
        var next = new byte[1];
        // Reads byte by byte up to the blank line, so that no part of the body is taken along with
        // the head.
        while (!head.TakeLast(4).SequenceEqual("\r\n\r\n"u8.ToArray()))
        {
            await stream.ReadExactlyAsync(next);
            head.Add(next[0]);
        }
        var lines = Encoding.ASCII.GetString([.. head]).Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        var headers = lines.Skip(1).Select(line => line.Split(": ", 2)).ToDictionary(pair => pair[0].ToLowerInvariant(), pair => pair[1]);
        // Without a Content-Length header the body is empty.
        var body = new byte[int.Parse(headers.GetValueOrDefault("content-length", "0"))];
        await stream.ReadExactlyAsync(body);
        return new(lines[0].Replace(" HTTP/1.1", ""), headers, Encoding.UTF8.GetString(body));
    }
}

/// <param name="Line">The method and the path.</param>
/// <param name="Headers">Keyed by lowercase name.</param>
internal sealed record ReceivedRequest(string Line, Dictionary<string, string> Headers, string Body);

/// <param name="Withheld">Bytes counted in Content-Length but never sent.</param>
internal sealed record TestResponse(string Status, string? Type, byte[] Body, string? Encoding = null, int Withheld = 0)
{
    public static TestResponse Json(string text, string status = "200 OK") =>
        new(status, "application/json", System.Text.Encoding.UTF8.GetBytes(text));
}
