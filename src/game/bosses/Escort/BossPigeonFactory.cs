/*
 * Gives the escort's main controller a ready pigeon controller for a slot, hiding how its weapons
 * are made.
 */
using Stage;
using Talvo.Cameras;

namespace Talvo.Bosses;

/// <summary>Creates escort pigeons with their weapons.</summary>
public interface BossPigeonFactory
{
    BossPigeonController CreateController(
        BossPigeonView view,
        Transform slot,
        Animator parentAnimator,
        ActionCamera attackCamera,
        ActionCamera hitCamera
    );
}
