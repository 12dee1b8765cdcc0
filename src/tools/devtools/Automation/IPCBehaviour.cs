using System.Net.Sockets;
using System.Text;

namespace Talvo.DevTools;

/// <summary>Handles one connection of an <see cref="IPCHost"/>. Its callbacks run on pool threads, one at a time.</summary>
public class IPCBehaviour
{
    /// <summary>Null after the connection has ended.</summary>
    public Socket? Socket { get; set; }

    /// <param name="data">All ASCII text since the last call, once it contains a line feed. It may hold several lines and a partial
    /// one.</param>
    public virtual void OnMessage(string data) { }

    public virtual void OnClose() { }

    /// <summary>Blocks until the text is sent. A failure is written to the standard error stream.</summary>
    public void Send(string data)
    {
        try
        {
            if (Socket is { Connected: true } socket)
                socket.Send(Encoding.ASCII.GetBytes(data));
        }
        catch (Exception exception) when (IPCHost.IsConnectionError(exception))
        {
            Console.Error.WriteLine(exception.Message);
        }
    }

    /// <summary>Like <see cref="Send"/>, but does not block.</summary>
    public async Task SendAsync(string data)
    {
        try
        {
            if (Socket is { Connected: true } socket)
                await socket.SendAsync(Encoding.ASCII.GetBytes(data));
        }
        catch (Exception exception) when (IPCHost.IsConnectionError(exception))
        {
            Console.Error.WriteLine(exception.Message);
        }
    }
}
