using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.Character;

/// <summary>Base class of the components that measure horizontal swipes which start in an area of a view.</summary>
public abstract class SwipeArea : GUIComponent, IUpdatable
{
    /// <summary>In GUI units, relative to the object's position.</summary>
    public Rect inputBounds;
    private float _startX;

    public bool IsSwiping { get; protected set; }

    /// <summary>The travel of the current swipe as a fraction of the window's width; positive to the right.</summary>
    protected float Travel => IsSwiping ? (Pointer.Position.X - _startX) / Screen.Width : 0;

    public abstract void Tick(float dt);

    protected override void OnFrame() => Tick(Clock.Delta);

    /// <summary>Updates <see cref="IsSwiping"/>, and returns true in the frame in which a swipe starts.</summary>
    protected bool TrackPointer()
    {
        var hasStarted = Pointer.WentDown && IsPointerInside();
        if (hasStarted)
            _startX = Pointer.Position.X;
        IsSwiping = hasStarted || (IsSwiping && Pointer.IsDown);
        return hasStarted;
    }

    private bool IsPointerInside()
    {
        var offset = Manager.GetInputMgr().PointerWorldPosition - Transform.Position.AsVector2() - inputBounds.Center;
        return Vector2.LessThanOrEqualAll(Vector2.Abs(offset), inputBounds.Size / 2);
    }
}
