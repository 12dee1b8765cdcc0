using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>
/// A centred row of dots, one for each entry of the scroll list on the parent object. The selected entry's dot is highlighted.
/// </summary>
public sealed class GUIPageIndicator : GUIComponent, IPageIndicator
{
    /// <summary>Its first child is the highlight.</summary>
    public RectTransform DotTemplate = null!;
    public float Spacing;

    private readonly List<RectTransform> dots = [];
    private GUIScrollListNew? _scrollList;

    public void Append()
    {
        var dot = Objects.Instantiate(DotTemplate, Transform);
        dot.SceneObject.IsActive = true;
        dots.Add(dot);
        Arrange();
        if (dots.Count == 1)
            Highlight(0);
    }

    /// <summary>The highlight stays until the list's next selection change.</summary>
    public void Remove(int index)
    {
        if (index < 0 || index >= dots.Count)
            return;
        Objects.DestroyNow(dots[index].SceneObject);
        dots.RemoveAt(index);
        Arrange();
    }

    protected override void OnAwake()
    {
        DotTemplate.SceneObject.IsActive = false;
        _scrollList = Transform.Parent?.SceneObject.Get<GUIScrollListNew>();
        if (_scrollList == null)
            return;
        _scrollList.OnSelectionChange.AddListener(Highlight);
        _scrollList.OnRemove.AddListener(Remove);
        _scrollList.OnAppend.AddListener(Append);
        _scrollList.OnClear.AddListener(Clear);
        // The list may have been filled while it was inactive.
        while (dots.Count < _scrollList.GUIContainer.Entries.Count)
            Append();
    }

    protected override void OnDestroyed()
    {
        _scrollList?.OnSelectionChange.RemoveListener(Highlight);
        _scrollList?.OnRemove.RemoveListener(Remove);
        _scrollList?.OnAppend.RemoveListener(Append);
        _scrollList?.OnClear.RemoveListener(Clear);
    }

    private void Highlight(int selected)
    {
        foreach (var (index, dot) in dots.Index())
            dot.Children.FirstOrDefault()?.SceneObject.IsActive = index == selected;
    }

    private void Clear()
    {
        while (dots.Count > 0)
            Remove(dots.Count - 1);
    }

    private void Arrange()
    {
        foreach (var (index, dot) in dots.Index())
            dot.AnchoredPosition = new((index - (dots.Count - 1) / 2f) * (dot.Rect.Width + Spacing), 0);
    }
}
