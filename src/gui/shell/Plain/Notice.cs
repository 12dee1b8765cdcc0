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

    /// <summary>Return presses the first button, Escape the last.</summary>
    /// <param name="buttons">Number of buttons; with 0 the popup cannot be closed.</param>
    public static async Task<bool> Ask(string text, int buttons)
    {
        var notice = (Notice)Show("Notice", text);
        for (var i = buttons; i < notice._buttons.Count; i++)
            notice._buttons[i].IsActive = false;
        var confirmed = await notice._result.Task;
        notice.Close();
        return confirmed;
    }

    /// <summary>Shows the placeholder video with a countdown. Returns false if the player closes it before its end.</summary>
    public static async Task<bool> PlayVideo(int seconds, string text, string closeLabel)
    {
        var notice = (Notice)Show("Video", $"{seconds}", text, closeLabel);
        var end = Clock.RealTime + seconds;
        while (Clock.RealTime < end && !notice._result.Task.IsCompleted)
        {
            notice.Write($"{Math.Ceiling(end - Clock.RealTime)}");
            await Wait.NextFrame;
        }
        notice.Close();
        return !notice._result.Task.IsCompleted;
    }

    protected override void OnEnabled()
    {
        Shown.Add(this);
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
        if (Keyboard.WentDown(KeyCode.Escape))
            return _buttons.FindLastIndex(button => button.IsActive);
        var hit = Pointer.WentUp ? _canvas.FindAt(Pointer.Position) : null;
        return _buttons.FindIndex(button => IsDescendantOf(hit?.Transform, button.Transform));
    }

    private static bool IsDescendantOf(Transform? child, Transform ancestor) =>
        child != null && (child == ancestor || IsDescendantOf(child.Parent, ancestor));
}
