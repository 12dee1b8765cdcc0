/*
 * Moves the movable part of a pigeon away frame by frame in PlayDeSpawn and puts it back in
 * ResetSupport, using the local pose recorded in OnAwake. Both share _despawning, and both do
 * nothing if no movable part is assigned. Spawn and effect steps complete at once unless a derived
 * view overrides them.
 */
using System.Numerics;
using Stage;

namespace Talvo.Bosses;

/// <summary>The view of a support pigeon, which flies up and away when it despawns.</summary>
public class PigeonView : SupportView
{
    private const float _despawnSpeed = 3;
    private const float _despawnTime = 2;
    private static readonly Vector3 _despawnVector = Vector3.Normalize(new(0, 1, 0.5f));

    [Authored]
    internal Transform? _movableTransfrom;

    [Authored]
    internal Transform? _pigeonRealTransform;

    /// <summary>The effects of the pigeon's ability; they end when it starts to leave.</summary>
    [Authored]
    internal List<SceneObject> _abilityEffects = [];

    private Vector3 _originRealLocalPos;
    private Quaternion _originRealLocalRot;
    /// <summary>
    /// Loop condition of PlayDeSpawn. Clearing it from elsewhere ends the flight when the pending
    /// frame wait resumes.
    /// </summary>
    private bool _despawning;

    public override Transform BodyTransform => _pigeonRealTransform ?? Transform;
    public override Transform MovableTransform => _movableTransfrom ?? Transform;

    public override Task PlaySpawn() => Task.CompletedTask;

    public override Task StartEffect(Transform target) => Task.CompletedTask;

    public override Task EndEffect(Transform target) => Task.CompletedTask;

    public override async Task PlayDeSpawn(Transform? transform)
    {
        if (_movableTransfrom is null)
            return;
        ShowAbilityEffects(false);
        _despawning = true;
        for (var elapsed = 0f; _despawning; )
        {
            // Tested before the time is added, so the pass that clears the flag still moves the
            // part once. In total it travels a little over 3 * 2 = 6 units.
            _despawning = elapsed < _despawnTime;
            elapsed += Clock.Delta;
            _movableTransfrom.LocalPosition += _despawnVector * (_despawnSpeed * Clock.Delta);
            await Wait.NextFrame;
        }
    }

    public override void ResetSupport()
    {
        if (_movableTransfrom is null)
            return;
        // Without this, a flight still under way would carry the part off from the restored pose.
        _despawning = false;
        (_movableTransfrom.LocalPosition, _movableTransfrom.LocalRotation) = (_originRealLocalPos, _originRealLocalRot);
        ShowAbilityEffects(true);
    }

    protected override void OnAwake() =>
        (_originRealLocalPos, _originRealLocalRot) = (MovableTransform.LocalPosition, MovableTransform.LocalRotation);

    /// <summary>
    /// Keeps a flight that is waiting for the next frame from moving a destroyed object.
    /// </summary>
    protected override void OnDestroyed() => _despawning = false;

    private void ShowAbilityEffects(bool isShown)
    {
        foreach (var effect in _abilityEffects)
            effect.IsActive = isShown;
    }
}
