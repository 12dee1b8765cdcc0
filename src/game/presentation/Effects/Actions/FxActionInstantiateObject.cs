using System.Numerics;
using Korvat.Logging;
using Stage;

namespace Talvo.Effects;

/// <summary>Instantiates a prefab. Instances with a duration are pooled; others are destroyed by the next forced reset.</summary>
public class FxActionInstantiateObject : IFxAction
{
    public SceneObject? Prefab;

    /// <summary>Seconds.</summary>
    public float Duration = -1;

    /// <summary>
    /// Parents the instance to the runner; <see cref="ParentToTarget"/> takes precedence. Nothing is spawned if that parent is missing.
    /// </summary>
    public bool ParentToCharacter;
    public bool ParentToTarget;
    public Transform? Parent;

    /// <summary>Copies the pose of <see cref="Parent"/> without parenting to it.</summary>
    public bool ParentPositionOnly;

    /// <summary>Spawns upright at the position of <see cref="Parent"/> without parenting to it.</summary>
    public bool AtParentPosition;

    private SceneObject? _obj;

    public override void PlayAction(Transform? target)
    {
        if (!Prefab.Exists())
        {
            Log.Error("Prefab is null in the FxEventManager");
            return;
        }
        var parent = ParentToTarget ? target : _chTransform;
        if (ParentToTarget || ParentToCharacter)
        {
            if (!parent.Exists())
                return;
            Place(Prefab, parent, OffsetIn(parent));
        }
        else if (AtParentPosition)
            Place(Prefab, null, Parent!.Position + OffsetIn(Parent));
        else
            Place(Prefab, Parent, Vector3.Zero);
        if (!ParentPositionOnly)
            return;
        _obj!.Transform.SetParent(null);
        _obj.Transform.SetPose(Parent!.Position + _offset, Parent.Rotation);
    }

    public override void Reset(bool force)
    {
        if (force)
            Destroy();
    }

    public override void Destroy()
    {
        if (Duration <= 0)
            Objects.Destroy(_obj);
    }

    private void Place(SceneObject prefab, Transform? parent, Vector3 position)
    {
        _obj = Duration > 0 ? PooledEffect.Show(prefab, parent, Duration) : Objects.Instantiate(prefab, parent);
        _obj.Transform.LocalPosition = position;
        _obj.Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Converts the world-space offset to the parent's space.</summary>
    private Vector3 OffsetIn(Transform parent) => Vector3.Transform(_offset, Quaternion.Inverse(parent.Rotation));
}
