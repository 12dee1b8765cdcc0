namespace Talvo.GameMode;

/// <summary>What a run is played for.</summary>
public class GmBase
{
    /// <summary>The suitcases of the run; null for a run without.</summary>
    public ItemDrop? ItemDrop { get; set; }
}
