using System.Numerics;
using Korvat.Core;
using Korvat.GUIEngine;
using Korvat.Logging;
using Stage;

namespace Talvo.Tutorials;

/// <summary>A highlighted object of a view. It is known by name, so that it can be found again when the view rebuilds a list.</summary>
internal sealed class TargetWrapper(Type viewType, string name)
{
    public Type ViewType => viewType;

    public string Name => name;

    /// <summary>Null until it is found.</summary>
    public SceneObject? Target { get; private set; }

    /// <summary>The object's local position before it was moved to the front; null while it is in its place.</summary>
    private Vector3? OriginalPos { get; set; }

    /// <summary>Moves the object to a world depth. Does nothing while the object cannot be found.</summary>
    public void Raise(float depth)
    {
        if (!Target.Exists())
            (Target, OriginalPos) = (Find(), null);
        if (Target?.Transform is not { } transform)
            return;
        OriginalPos ??= transform.LocalPosition;
        if (transform.Position.Z != depth)
            transform.LocalPosition += Vector3.UnitZ * (depth - transform.Position.Z);
    }

    /// <summary>Restores only the depth, because an animation may have moved the object meanwhile.</summary>
    public void ReleaseTarget()
    {
        if (Target.Exists() && OriginalPos is { Z: var depth })
            Target.Transform.LocalPosition = Target.Transform.LocalPosition with { Z = depth };
        OriginalPos = null;
    }

    private SceneObject? Find()
    {
        try
        {
            var target = ServiceLocator.Get<GUIManager>().FindActiveView(viewType)?.Controller?.GetSceneObjectByName(name);
            if (!target.Exists())
                return null;
            Log.Debug("Target GameObject found! {0}", name);
            return target;
        }
        catch (InvalidOperationException)
        {
            // The store throws while it has no card for the tutorial's offer.
            return null;
        }
    }
}
