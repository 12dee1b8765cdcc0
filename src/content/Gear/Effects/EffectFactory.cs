using Talvo.Art.Sounds;
using Talvo.Content.Building;
using Talvo.Content.Sounds;
using Talvo.Effects;
using Talvo.Rendering;
using Talvo.Sounds;

namespace Talvo.Content.Gear.Effects;

/// <summary>Builds effects from particle emitters and sounds.</summary>
internal sealed class EffectFactory : IContentProvider
{
    /// <summary>Random pitch deviation of one-shot sounds, so that repetitions are not exact copies.</summary>
    private const float PitchVariation = 0.06f;

    /// <summary>Chimes in the key of the music always have the same pitch.</summary>
    private static readonly GameSound[] Chimes = [GameSound.Coin, GameSound.PowerUp, GameSound.Milestone, GameSound.GadgetCharged];

    private ParticleFactory _particles = null!;
    private GameSounds _sounds = null!;

    public async Task AddTo(ContentBuilder content)
    {
        _particles = await content.Of<ParticleFactory>();
        _sounds = await content.Of<GameSounds>();
    }

    /// <summary>Creates a one-shot effect.</summary>
    public Effect Make(string name, GameSound? sound, params ReadOnlySpan<Emitter> emitters)
    {
        const float highestTimeScale = 1.55f;
        var effect = SceneObject.Template(name);
        // The lifetime of the effect is in scaled time, but its sound plays in real time.
        var seconds = Populate(effect, sound, loops: false, emitters) * highestTimeScale;
        foreach (var emitter in emitters)
            seconds = MathF.Max(seconds, emitter.Lifetime);
        return new(effect, seconds + 0.1f);
    }

    /// <summary>Creates a one-shot effect whose coin sounds form a melody while coins are collected in a row.</summary>
    public Effect MakeCoin(string name, params ReadOnlySpan<Emitter> emitters) =>
        AddToGroup(SoundTemplates.CoinGroup, Make(name, GameSound.Coin, emitters), _sounds.CoinScale);

    /// <summary>Creates a one-shot effect that is silent if another horn has just sounded.</summary>
    public Effect MakeHorn(string name) => AddToGroup(SoundTemplates.HornGroup, Make(name, GameSound.Horn), [_sounds[GameSound.Horn]]);

    /// <summary>Adds an effect that loops while the object is active.</summary>
    public void AddLoop(SceneObject owner, GameSound? sound, params ReadOnlySpan<Emitter> emitters) =>
        Populate(owner, sound, loops: true, emitters);

    /// <summary>Adds an effect that loops while the gadget is active.</summary>
    public void AddGadgetLoop(FxEventManager gadget, Transform parent, GameSound? sound, params ReadOnlySpan<Emitter> emitters)
    {
        var effect = new SceneObject("Loop", parent) { IsActive = false };
        Populate(effect, sound, loops: true, emitters);
        gadget.Add(FxEventType.INGAME_CH_AbilityEnabled, new FxActionEnableDisableGameObject { gameObject = effect, stateToChange = true });
        gadget.Add(FxEventType.INGAME_CH_AbilityDisabled, new FxActionEnableDisableGameObject { gameObject = effect });
    }

    private static Effect AddToGroup(string group, Effect effect, List<AudioClip> clips)
    {
        var player = effect.Template.Add<SoundPlayer>();
        player._audioSource = effect.Template.Get<AudioSource>()!;
        player._audioSource.PlaysOnEnable = false;
        player._clips = clips;
        player._soundEffectGroupName = group;
        return effect;
    }

    /// <summary>Returns the length of the sound in seconds, or zero without one.</summary>
    private float Populate(SceneObject effect, GameSound? sound, bool loops, ReadOnlySpan<Emitter> emitters)
    {
        foreach (var emitter in emitters)
        {
            _particles.Add(effect.Transform, emitter);
            if (emitter.Sprite == ParticleSprite.ShockWave)
            {
                var distortion = effect.Add<SpaceDistorsionPlayer>();
                (distortion.playOnStart, distortion.effectDuration) = (true, emitter.Lifetime);
            }
        }
        if (sound == null)
            return 0;
        var source = effect.Add<AudioSource>();
        source.Clip = _sounds[sound.Value];
        source.Loops = loops;
        source.Group = loops ? MixerGroup.Continuous : MixerGroup.Sound;
        source.PlaysOnEnable = true;
        if (!loops && !Chimes.Contains(sound.Value))
            source.PitchVariation = PitchVariation;
        return source.Clip.Samples / (float)source.Clip.SampleRate;
    }
}
