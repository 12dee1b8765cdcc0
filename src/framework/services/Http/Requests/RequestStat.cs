namespace Korvat.Client.Network;

/// <summary>When a request was sent, and what it held.</summary>
public sealed class RequestStat
{
    public string? Content { get; set; }

    public DateTime SendDateTime { get; set; }
}
