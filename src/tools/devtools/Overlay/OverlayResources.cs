namespace Talvo.DevTools;

/// <summary>The paths of the overlay's packed resources.</summary>
internal static class OverlayResources
{
    public const string Emblem = "DevToolSprite";
    public const string Back = "DevToolBack";
    public const string Banner = "DevToolBanner";
    public const string Font = "DevToolFont";
}
