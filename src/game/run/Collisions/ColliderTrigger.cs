/*
 * Forwards the engine's trigger callbacks to listeners, so that a class that is not a script, such
 * as CharacterCollider, can react to contacts.
 */
using Korvat.Core;
using Stage;

namespace Talvo.Character;

/// <summary>Exposes its object's trigger callbacks as events.</summary>
public class ColliderTrigger : Script
{
    public Dispatch<Collider> TriggerEnter { get; } = new();
    public Dispatch<Collider> TriggerStay { get; } = new();
    public Dispatch<Collider> TriggerExit { get; } = new();

    protected override void OnTriggerEnter(Collider other) => TriggerEnter.Raise(other);

    protected override void OnTriggerStay(Collider other) => TriggerStay.Raise(other);

    protected override void OnTriggerExit(Collider other) => TriggerExit.Raise(other);

    protected override void OnDestroyed()
    {
        // Dropping the listeners here means that a destroyed trigger no longer holds references to
        // its subscribers.
        TriggerEnter.RemoveAllListeners();
        TriggerStay.RemoveAllListeners();
        TriggerExit.RemoveAllListeners();
    }
}
