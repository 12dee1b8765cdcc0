namespace Talvo.GameLogic;

public class IngameStatistics
{
    /// <summary>Seconds of running.</summary>
    public float PlayTime;
}
