/*
 * Adds a coin vacuum to the common flight of a support pigeon. InitControl hangs the vacuum on the
 * view, Spawn and DeSpawn switch it on and off, and Update runs it along with the flight.
 */
using System.Numerics;
using Stage;
using Talvo.Character;
using Talvo.Definitions;

namespace Talvo.Bosses;

/// <summary>Murtle attracts coins.</summary>
public class PigeonControlerMurtle : PigeonController
{
    private const float _vacuumColliderRadius = 20;

    private Vacuum _vacuum = null!;

    public override uint GetId() => (uint)PigeonType.PigeonMurtle;

    public override SupportController Clone() => CopyDataTo(new PigeonControlerMurtle());

    public override void Spawn(Vector3 position, Quaternion rotation)
    {
        base.Spawn(position, rotation);
        // Must follow base.Spawn, which calls DeSpawn on a pigeon that is still active and would
        // thus switch the vacuum off again.
        _vacuum.Activate();
    }

    public override void DeSpawn()
    {
        base.DeSpawn();
        _vacuum.DeActivate(instant: true);
    }

    public override void Update(float deltatime)
    {
        if (!IsActive)
            return;
        base.Update(deltatime);
        // Still runs during the despawn animation, when the base update returns early, so that
        // coins in flight keep moving.
        _vacuum.OnUpdate(deltatime);
    }

    protected override bool InitControl()
    {
        var parent = (_view as MurtleView)?.VacuumTarget ?? _view.Transform;
        _vacuum = new SceneObject("Vacuum", parent).Add<Vacuum>();
        _vacuum.Init(_vacuumColliderRadius, parent);
        return base.InitControl();
    }

    /// <summary>The coins in flight still arrive while she leaves, and no new ones are caught.</summary>
    protected override Task<bool> OnAnimateDespawn(Transform? transform)
    {
        _vacuum.DeActivate(instant: false);
        return base.OnAnimateDespawn(transform);
    }
}
