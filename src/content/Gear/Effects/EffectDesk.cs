using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Sounds;
using Talvo.Effects;

namespace Talvo.Content.Gear.Effects;

/// <summary>
/// Gives things their effects. Each one stays below its owner, hidden, and is shown anew whenever it is due: while somebody runs,
/// nothing is copied.
/// </summary>
internal sealed class EffectDesk : IContent
{
    private Sparks _sparks = null!;
    private GameSounds _sounds = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _sparks = await content.Of<Sparks>();
        _sounds = await content.Of<GameSounds>();
    }

    /// <summary>What happens once, at a place that goes with the owner.</summary>
    public void On(FxEventManager owner, FxEventType happens, Transform place, GameSound? sound, params ReadOnlySpan<Spray> sprays)
    {
        var effect = new SceneObject($"{happens}", place) { IsActive = false };
        Fill(effect, sound, loops: false, sprays);
        owner.Events[happens] = new() { Actions = [Switch(effect, false), Switch(effect, true)] };
    }

    /// <summary>What goes on for as long as the object is shown.</summary>
    public void While(SceneObject shown, GameSound? sound, params ReadOnlySpan<Spray> sprays) => Fill(shown, sound, loops: true, sprays);

    private void Fill(SceneObject effect, GameSound? sound, bool loops, ReadOnlySpan<Spray> sprays)
    {
        foreach (var spray in sprays)
            _sparks.Add(effect.Transform, spray);
        if (sound == null)
            return;
        var source = effect.Add<AudioSource>();
        source.Clip = _sounds[sound.Value];
        source.Loops = loops;
        source.PlaysWhenShown = true;
    }

    private static FxActionEnableDisableGameObject Switch(SceneObject effect, bool isOn) =>
        new() { gameObject = effect, stateToChange = isOn };
}
