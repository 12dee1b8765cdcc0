namespace Talvo.Definitions;

/// <summary>The league change at the end of an endless event.</summary>
public enum PromotionType
{
    None = 1,
    Promote = 2,
    Demote = 3,
}
