namespace Korvat.GUIEngine.Components;

/// <summary>The settings and the content of a scrollable, as its <see cref="ScrollMotion"/> needs them.</summary>
internal interface IScrollHost
{
    bool IsVertical { get; }
    bool AnimatedAutoScrollEnable { get; }
    SceneObject? snapScrollingTo { get; }
    float snappingSpeed { get; }
    float minContainerPos { get; }
    float maxContainerPos { get; }
    int SelectedEntryIndex { get; set; }
    Dispatch<int> OnSelectionChange { get; }
    GUIManager Manager { get; }
    Transform Transform { get; }
    List<SceneObject> Entries { get; }

    Vector3 GetScrollablePosition();
    void SetScrollablePosition(Vector3 position);

    /// <summary>Returns the distance from one snap position to the next, or null if the entry does not define it.</summary>
    float? GetPageWidth(SceneObject entry);
}
