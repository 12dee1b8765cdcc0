namespace Korvat.GUIEngine.Components;

/// <summary>Marks an entry template of a <see cref="GUIScrollList"/>.</summary>
public sealed class GUIScrollListContent : GUIComponent
{
    public Type ContentType = Type.onePerRow;

    /// <summary>How many entries share a line of a vertical list.</summary>
    public enum Type
    {
        onePerRow = 1,
        doublePerRow = 2,
        multiplePerRow = 3,
    }
}
