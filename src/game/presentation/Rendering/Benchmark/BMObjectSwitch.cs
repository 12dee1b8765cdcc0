/*
 * Keeps a single prop active by switching all of them off before activating the next index, which
 * wraps at the end of the list.
 */
using Stage;

namespace Talvo.Rendering;

/// <summary>Shows the benchmark's props one after the other, beginning with the second.</summary>
public sealed class BMObjectSwitch : Script
{
    public List<SceneObject> Props = [];

    /// <summary>In seconds.</summary>
    [Authored]
    internal float _interval = 2;

    private float _elapsed;
    private int _index;

    protected override void OnStart() => ShowNext();

    protected override void OnFrame()
    {
        if (_elapsed >= _interval)
        {
            // Carries the excess into the next interval, so late frames do not add up.
            _elapsed -= _interval;
            ShowNext();
        }
        _elapsed += Clock.Delta;
    }

    private void ShowNext()
    {
        if (Props.Count == 0)
            return;
        foreach (var prop in Props)
            prop.IsActive = false;
        // Advances before showing, so a lone prop wraps back to itself.
        _index = (_index + 1) % Props.Count;
        Props[_index].IsActive = true;
    }
}
