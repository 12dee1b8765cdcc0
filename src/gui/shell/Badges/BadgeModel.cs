namespace Talvo.GUI;

public class BadgeModel(int amount) : DisplayModel(balanceData: null)
{
    /// <summary>The badge is hidden unless it is above 0.</summary>
    public int Amount { get; set; } = amount;
}
