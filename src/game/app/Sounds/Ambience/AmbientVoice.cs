/*
 * Fades one audio source in on Play and out on Stop, frame by frame. Each fade takes a new number
 * from _fades, and an older fade ends once its number is outdated.
 */
using Korvat.Utils;
using Stage;

namespace Talvo.Sounds;

/// <summary>An audio source that fades in and out. A new fade cancels the running one.</summary>
internal sealed class AmbientVoice(AudioSource source)
{
    /// <summary>In unscaled seconds.</summary>
    private const float fadeTime = 1;
    private int _fades;

    public void Play(AudioClip? clip)
    {
        source.Clip = clip;
        source.Volume = 0;
        source.Play();
        TaskRunner.Run(Fade(1));
    }

    public void Stop() => TaskRunner.Run(Fade(0));

    private async Task Fade(float volume)
    {
        var fade = ++_fades;
        // Starting at the current volume avoids a jump: a stop at 0.4 passes 0.2 after half a
        // second.
        var from = source.Volume;
        for (float time = 0; time < fadeTime; time += Clock.UnscaledDelta)
        {
            source.Volume = Geometry.Lerp(from, volume, time / fadeTime);
            await Wait.NextFrame;
            if (fade != _fades || !source.Exists())
                return;
        }
        source.Volume = volume;
        if (volume == 0)
            source.Stop();
    }
}
