using Stage;
using Talvo.Character;
using Talvo.Effects;

namespace Talvo.Track;

/// <summary>Plays an effect event whenever a collider's trigger is entered.</summary>
public class FxEventBinder : Script
{
    public Collider? collider;
    public FxEventManager? manager;
    public FxEventType EventToBind;

    /// <summary>The effect's anchor.</summary>
    public Transform? EffectTarget;

    protected override void OnStart() =>
        collider?.SceneObject.Add<ColliderTrigger>().TriggerEnter.AddListener(this, _ => manager?.Play(EventToBind, EffectTarget));
}
