using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Sounds;
using Talvo.Effects;

namespace Talvo.Content.Gear.Effects;

/// <summary>Builds effects from particle emitters and sounds.</summary>
internal sealed class EffectDesk : IContent
{
    private Sparks _sparks = null!;
    private GameSounds _sounds = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _sparks = await content.Of<Sparks>();
        _sounds = await content.Of<GameSounds>();
    }

    /// <summary>Creates a one-shot effect.</summary>
    public Effect Make(string name, GameSound? sound, params ReadOnlySpan<Spray> sprays)
    {
        var effect = SceneObject.Template(name);
        var seconds = Fill(effect, sound, loops: false, sprays);
        foreach (var spray in sprays)
            seconds = MathF.Max(seconds, spray.Life);
        return new(effect, seconds + 0.1f);
    }

    /// <summary>Adds an effect that loops while the object is active.</summary>
    public void While(SceneObject shown, GameSound? sound, params ReadOnlySpan<Spray> sprays) => Fill(shown, sound, loops: true, sprays);

    /// <summary>Adds an effect that loops while the gadget is active.</summary>
    public void WhileWorking(FxEventManager gadget, Transform place, GameSound sound, params ReadOnlySpan<Spray> sprays)
    {
        var effect = new SceneObject($"{sound}", place) { IsActive = false };
        Fill(effect, sound, loops: true, sprays);
        gadget.Add(FxEventType.INGAME_CH_AbilityEnabled, new FxActionEnableDisableGameObject { gameObject = effect, stateToChange = true });
        gadget.Add(FxEventType.INGAME_CH_AbilityDisabled, new FxActionEnableDisableGameObject { gameObject = effect });
    }

    /// <summary>Returns the length of the sound in seconds, or zero without one.</summary>
    private float Fill(SceneObject effect, GameSound? sound, bool loops, ReadOnlySpan<Spray> sprays)
    {
        foreach (var spray in sprays)
            _sparks.Add(effect.Transform, spray);
        if (sound == null)
            return 0;
        var source = effect.Add<AudioSource>();
        source.Clip = _sounds[sound.Value];
        source.Loops = loops;
        source.PlaysWhenShown = true;
        return source.Clip.Samples / (float)source.Clip.SampleRate;
    }
}
