using Korvat.GUIEngine;
using Korvat.Util;
using Stage;

namespace Talvo.GUI;

/// <content>Plays the clips of views and counts numbers up.</content>
public partial class GUIService
{
    /// <summary>Display types of <see cref="PlayNumberCounting"/>.</summary>
    public const int CountAsNumber = 1;

    /// <inheritdoc cref="CountAsNumber"/>
    public const int CountAsDistance = 2;

    /// <summary>Plays or stops the default clip.</summary>
    public void PlayAnimation(ClipPlayer? animation, bool play)
    {
        if (!animation.Exists())
            return;

        if (play)
            animation.Play();
        else
            animation.Stop();
    }

    /// <summary>Plays a clip and waits for its end, or stops it. While the game is paused, the clip plays in real time.</summary>
    /// <param name="delayBefore">Seconds of game time, as is <paramref name="delayAfter"/>.</param>
    public async Task PlayAnimationAsync(ClipPlayer? animation, string clip, bool play = true, float delayBefore = 0, float delayAfter = 0)
    {
        if (play && delayBefore > 0 && animation.Exists())
            await Wait.Seconds(delayBefore);
        if (!animation.Exists())
            return;

        if (!play)
            animation.Stop(clip);
        else if (Clock.TimeScale != 0)
        {
            animation.Play(clip);
            await Wait.Seconds((animation[clip]?.Clip.Length ?? 0) + delayAfter);
        }
        else
        {
            await animation.PlayInUnscaledTime(clip);
            if (delayAfter > 0)
                await Wait.Seconds(delayAfter);
        }
    }

    /// <summary>Counts up in real time and ends on the exact number.</summary>
    /// <param name="speed">Progress per second; 2 completes the count in half a second.</param>
    /// <param name="type"><see cref="CountAsNumber"/> or <see cref="CountAsDistance"/>.</param>
    public Task PlayNumberCounting(DataField field, float number, float speed, int type = CountAsNumber, float numberFrom = 0)
    {
        var text = new GuiText();
        return Count(numberFrom, number, speed, Write);

        void Write(int value)
        {
            if (type == CountAsNumber)
                field.SetSingleValue(text.AppendFormat(value, startIdx: 0, shorten: false));
            else if (type == CountAsDistance)
                field.SetSingleValue(text.AppendDistance(value, startIdx: 0, postfix: null));
        }
    }

    /// <summary>
    /// Animates a counter in real time: calls <paramref name="write"/> each frame with the current value, and finally with the exact end
    /// value.
    /// </summary>
    /// <param name="speed">Progress per second; 2 completes the count in half a second.</param>
    public static async Task Count(float from, float to, float speed, Action<int> write)
    {
        var start = Clock.RealTime;
        for (var t = 0f; t < 1; t = (float)(Clock.RealTime - start) * speed)
        {
            write((int)float.Lerp(from, to, t));
            await Wait.EndOfFrame;
        }

        write((int)to);
    }
}
