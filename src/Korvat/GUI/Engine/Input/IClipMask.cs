namespace Korvat.GUIEngine;

/// <summary>Clips its descendants. The pointer does not hit what is clipped away.</summary>
internal interface IClipMask
{
    bool Contains(Vector2 worldPoint);
}
