using Talvo.Art.Sounds;
using Talvo.Content.Building;

namespace Talvo.Content.Sounds;

/// <summary>The game's sounds, each under its own name, before anything else is loaded.</summary>
internal sealed class GameSounds : IContent
{
    private readonly Dictionary<GameSound, AudioClip> _clips = [];

    public AudioClip this[GameSound sound] => _clips[sound];

    public async Task AddTo(ContentBuilder content)
    {
        foreach (var clip in await content.Make("Composing sounds", Enum.GetValues<GameSound>(), SoundStudio.Make))
        {
            _clips[Enum.Parse<GameSound>(clip.Name)] = clip;
            content.Bundle("start").Add(clip);
        }
    }
}
