using Korvat.Logging;

namespace Korvat.GUIEngine.Components;

/// <content>Snapping, scrolling to an entry, and the selection.</content>
internal sealed partial class ScrollMotion
{
    /// <summary>An animated scroll to an entry starts at most this many entries beyond it.</summary>
    private const int RunUpEntries = 10;

    private (float Position, double Time) _swipeStart;
    private (float From, float To, float Progress)? _snap;
    private int _previousEntryIndex = -1;

    /// <summary>The entry chosen by the last snap.</summary>
    public SceneObject? EntryToSnap { get; private set; }

    private bool Snaps => host is { snapScrollingTo: not null, IsVertical: false, Entries.Count: > 0 };

    public void ScrollToRecordX(int index)
    {
        RunUpTo(index, axis: 0);
        ScrollTo(new(-EntryRect(index).AnchoredPosition.X, 0, 0));
    }

    public void ScrollToRecordY(int index)
    {
        RunUpTo(index, axis: 1);
        ScrollTo(new(0, -EntryRect(index).Rect.Height / 2 - EntryRect(index).AnchoredPosition.Y, 0));
    }

    public void AutoScrollToRecordX(int index)
    {
        ScrollTo(new(-EntryRect(index).AnchoredPosition.X, 0, 0));
        host.SelectedEntryIndex = _previousEntryIndex = index;
    }

    public void ScrollToRecordXFromStart(int index) =>
        ScrollTo(new(-EntryRect(index).Rect.Width / 2 - EntryRect(index).AnchoredPosition.X, 0, 0));

    private RectTransform EntryRect(int index) => (RectTransform)host.Entries[index].Transform;

    private void RunUpTo(int index, int axis)
    {
        if (axis == Axis)
            Position -= EntryRect(Math.Min(index + RunUpEntries, host.Entries.Count - 1)).Position[axis];
    }

    /// <summary>Snaps to the entry nearest the marker or, after a swipe faster than one window width per second, to the next one.</summary>
    private void SnapAfterSwipe()
    {
        var marker = host.snapScrollingTo!.Transform.Position.X;
        var nearest = host.Entries.Index().MinBy(entry => MathF.Abs(CenterX(entry.Item) - marker)).Index;
        var travel = Position - _swipeStart.Position;
        var isFast = MathF.Abs(travel) > host.Manager.GetScreenWidth(safeArea: false) * (Clock.RealTime - _swipeStart.Time);
        // A swipe that has already brought the next page nearest must not skip it.
        SnapTo(isFast && nearest == host.SelectedEntryIndex ? nearest - MathF.Sign(travel) : nearest);
    }

    private static float CenterX(SceneObject entry) =>
        entry.Transform.ToWorldPoint(new((entry.Transform as RectTransform)?.Rect.Center ?? default, 0)).X;

    private void SnapTo(int index)
    {
        index = Math.Clamp(index, 0, host.Entries.Count - 1);
        EntryToSnap = host.Entries[index];
        if (host.GetPageWidth(EntryToSnap) is not { } pageWidth)
        {
            Log.Error("GUIScrollListContent is missing on {0}", EntryToSnap.Name);
            return;
        }
        Stop();
        _snap = (Position, -index * pageWidth, 0);
        host.SelectedEntryIndex = index;
    }

    private float AdvanceSnap(float dt)
    {
        var (from, to, progress) = _snap!.Value;
        progress += dt * host.snappingSpeed;
        _snap = (from, to, progress);
        return Geometry.Lerp(from, to, Geometry.SmoothStep(progress));
    }

    /// <summary>An animated scroll always announces the selection at its end; a snap only if it has changed.</summary>
    private void AnnounceArrival()
    {
        var hasScrolled = _autoScroll?.Seconds > AutoScrollSeconds;
        if (!hasScrolled && _snap is not { Progress: >= 1 })
            return;
        Stop();
        if (hasScrolled || _previousEntryIndex != host.SelectedEntryIndex)
            host.OnSelectionChange.Raise(_previousEntryIndex = host.SelectedEntryIndex);
    }
}
