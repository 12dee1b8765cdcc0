namespace Talvo.Definitions;

/// <summary>Where a finished endless event leads in the leagues.</summary>
public enum PromotionType
{
    None = 1,
    Promote = 2,
    Demote = 3,
}
