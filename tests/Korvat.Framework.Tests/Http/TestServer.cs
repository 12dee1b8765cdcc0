/*
 * Answers HTTP requests on a loopback port, one request per connection. The constructor starts the
 * listener and a background accept loop, which hands each client to a Serve task it doesn't wait
 * for. That task reads the request, records it in Requests, asks Respond for an answer and writes
 * it. Disposing the server ends the loop, and Respond can be replaced between requests.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Korvat.Tests;

/// <summary>A local HTTP server that sends scripted responses and records requests.</summary>
internal sealed class TestServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, so servers can run side by side.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);

    public TestServer()
    {
        _listener.Start();
        Task.Run(Listen);
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    public ConcurrentQueue<Received> Requests { get; } = [];

    /// <summary>A null response closes the connection.</summary>
    public Func<Received, Task<Answer?>> Respond { get; set; } = _ => Task.FromResult<Answer?>(Answer.Json("{}"));

    public void AlwaysSend(Answer? answer) => Respond = _ => Task.FromResult(answer);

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
            catch (Exception fault) when (fault is SocketException or InvalidOperationException)
            {
                // Disposing the listener makes the pending accept throw, which is how the loop
                // ends.
                return;
            }
            // Not awaited, so a connection that is held open doesn't block the next accept.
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
        // Recorded before Respond runs, so a request that gets no answer still counts.
        Requests.Enqueue(request);
        if (await Respond(request) is not { } answer)
            return;
        // A body of 10 bytes with Withheld 5 announces 15, so the client keeps waiting for 5 more.
        var head =
            $"HTTP/1.1 {answer.Status}\r\nContent-Length: {answer.Body.Length + answer.Withheld}\r\nConnection: close\r\n"
            + (answer.Type == null ? "" : $"Content-Type: {answer.Type}\r\n")
            + (answer.Encoding == null ? "" : $"Content-Encoding: {answer.Encoding}\r\n");
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head + "\r\n"));
        await stream.WriteAsync(answer.Body);
        // Holds the connection open until the client sends a byte or hangs up; returning at once
        // would close it and end the client's wait.
        if (answer.Withheld > 0)
            await stream.ReadAtLeastAsync(new byte[1], 1, throwOnEndOfStream: false);
    }

    private static async Task<Received> Read(NetworkStream stream)
    {
        var head = new List<byte>();
        var next = new byte[1];
        // Reads byte by byte so that nothing of the body is consumed with the head.
        while (!head.TakeLast(4).SequenceEqual("\r\n\r\n"u8.ToArray()))
        {
            await stream.ReadExactlyAsync(next);
            head.Add(next[0]);
        }
        var lines = Encoding.ASCII.GetString([.. head]).Split("\r\n", StringSplitOptions.RemoveEmptyEntries);
        var headers = lines.Skip(1).Select(line => line.Split(": ", 2)).ToDictionary(pair => pair[0].ToLowerInvariant(), pair => pair[1]);
        var body = new byte[int.Parse(headers.GetValueOrDefault("content-length", "0"))];
        await stream.ReadExactlyAsync(body);
        return new(lines[0].Replace(" HTTP/1.1", ""), headers, Encoding.UTF8.GetString(body));
    }
}

/// <param name="Line">The method and the path.</param>
/// <param name="Headers">Keyed by lowercase name.</param>
internal sealed record Received(string Line, Dictionary<string, string> Headers, string Body);

/// <param name="Withheld">Bytes counted in Content-Length but never sent.</param>
internal sealed record Answer(string Status, string? Type, byte[] Body, string? Encoding = null, int Withheld = 0)
{
    public static Answer Json(string text, string status = "200 OK") =>
        new(status, "application/json", System.Text.Encoding.UTF8.GetBytes(text));
}
