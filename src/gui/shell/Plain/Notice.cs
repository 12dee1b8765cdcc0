/*
 * Keeps the enabled notices in a static list, whose last entry is the only one that reads input.
 * OnFrame asks FindPressed for a button index and completes _result with it, and PlayVideo polls
 * that completion while it counts down.
 */
using Stage;

namespace Talvo.GUI.Plain;

/// <summary>A placeholder popup with up to two buttons. Only the topmost one receives input.</summary>
public sealed class Notice : Board
{
    private static readonly List<Notice> Shown = [];
    private readonly Completion<bool> _result = new();

    [Authored]
    internal Canvas _canvas = null!;

    /// <summary>The first button confirms.</summary>
    [Authored]
    internal List<SceneObject> _buttons = [];

    internal static Notice? Top => Shown.LastOrDefault();

    /// <summary>Shows the placeholder video with a countdown. Returns false if the player closes it before its end.</summary>
    public static async Task<bool> PlayVideo(int seconds, string text, string closeLabel)
    {
        var notice = (Notice)Show("Video", $"{seconds}", text, closeLabel);
        var end = Clock.RealTime + seconds;
        while (Clock.RealTime < end && !notice._result.Task.IsCompleted)
        {
            // Passes a single text, so only the first label changes and the other two keep theirs.
            notice.Write($"{Math.Ceiling(end - Clock.RealTime)}");
            await Wait.NextFrame;
        }
        notice.Close();
        // Either button completes the result, so its value does not matter here; a result still
        // open means that the countdown ran out.
        return !notice._result.Task.IsCompleted;
    }

    protected override void OnEnabled()
    {
        Shown.Add(this);
        // The count already includes this notice: the first adds 1 to its canvas order, a second
        // one on top adds 2.
        _canvas.Order += Shown.Count;
    }

    protected override void OnDisabled() => Shown.Remove(this);

    protected override void OnFrame()
    {
        if (Shown[^1] == this && FindPressed() is >= 0 and var pressed)
            _result.TrySet(pressed == 0);
    }

    private int FindPressed()
    {
        if (Keyboard.WentDown(KeyCode.Return))
            return _buttons.FindIndex(button => button.IsActive);
        // Escape takes the last active button and Return the first, so a notice with one active
        // button gives the same answer to both keys.
        if (Keyboard.WentDown(KeyCode.Escape))
            return _buttons.FindLastIndex(button => button.IsActive);
        // Without a released pointer or a hit, no button matches and the index is -1, which
        // OnFrame ignores.
        var hit = Pointer.WentUp ? _canvas.FindAt(Pointer.Position) : null;
        return _buttons.FindIndex(button => IsDescendantOf(hit?.Transform, button.Transform));
    }

    private static bool IsDescendantOf(Transform? child, Transform ancestor) =>
        child != null && (child == ancestor || IsDescendantOf(child.Parent, ancestor));
}
