namespace Korvat.GUIEngine.Components;

/// <summary>The content of a scroll list.</summary>
public interface IGUIContainer
{
    /// <summary>In row order.</summary>
    List<SceneObject> Entries { get; }

    /// <summary>The template index of each entry, by position.</summary>
    IReadOnlyDictionary<int, int> EntryTypes { get; }

    /// <summary>Raised with the template index and the new entry, before the entry is placed and listed.</summary>
    Dispatch<int, SceneObject> OnAppend { get; }

    /// <summary>Raised with the position of a removed entry.</summary>
    Dispatch<int> OnRemove { get; }
    Dispatch BeforeClear { get; }
    Dispatch AfterClear { get; }
    Dispatch OnSizeChanged { get; }
    RectTransform RectTransform { get; }

    /// <summary>The height of a vertical list's content.</summary>
    float Height { get; }

    /// <summary>The width of a horizontal list's or a grid's content; 0 for a single column.</summary>
    float Width { get; }
    float ContentDistance { get; }

    /// <summary>Returns the first entry with this template index, or null.</summary>
    SceneObject? FindEntryByType(int type);
}
