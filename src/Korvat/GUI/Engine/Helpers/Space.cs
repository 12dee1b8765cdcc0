namespace Korvat.GUIEngine.Helpers;

/// <summary>The coordinate space of an animation.</summary>
public enum Space
{
    World,
    Local,
}
