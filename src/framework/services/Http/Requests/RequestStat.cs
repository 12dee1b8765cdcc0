namespace Korvat.Client.Network;

/// <summary>The send time and content of a request.</summary>
public sealed class RequestStat
{
    public string? Content { get; set; }

    public DateTime SendDateTime { get; set; }
}
