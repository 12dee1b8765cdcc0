namespace Talvo.GameLogic;

public class IngameStatistics
{
    /// <summary>Seconds spent running.</summary>
    public float PlayTime;
}
