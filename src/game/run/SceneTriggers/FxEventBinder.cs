using Stage;
using Talvo.Character;
using Talvo.Effects;

namespace Talvo.Track;

/// <summary>Plays an effect whenever something comes into a collider.</summary>
public class FxEventBinder : Script
{
    public Collider? collider;
    public FxEventManager? manager;
    public FxEventType EventToBind;

    /// <summary>Where the effect is played.</summary>
    public Transform? EffectTarget;

    protected override void OnStart() =>
        collider?.SceneObject.Add<ColliderTrigger>().TriggerEnter.AddListener(this, _ => manager?.Play(EventToBind, EffectTarget));
}
