using System.Numerics;
using Stage;
using Talvo.Cameras;

namespace Talvo.Bosses;

/// <summary>The formation of the escort pigeons.</summary>
public class BossPigeonMainView : Script
{
    [Authored]
    internal BossPigeonSlot[] _bossPigeonSlots = [];

    public BossPigeonSlot[] PigeonSlots => _bossPigeonSlots;

    public static void ResetPosition(Transform transform) =>
        (transform.LocalPosition, transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);

    [Authored]
    public class BossPigeonSlot
    {
        /// <summary>The parent of the pigeon.</summary>
        public Transform Slot = null!;
        public ActionCamera AttackCamera = null!;
        public ActionCamera HitCamera = null!;

        /// <summary>Moves <see cref="Slot"/> out of the formation for an attack.</summary>
        public Animator ParentAnimator = null!;
    }
}
