using System.Numerics;
using Korvat.GUIEngine.Components;

namespace Talvo.GUI;

/// <summary>Base class of the top bar and the bottom bar.</summary>
public abstract class GUINavigatorBar : GUITab
{
    public override bool NeedAnalytics => false;

    /// <param name="position">In world space.</param>
    public void SetPosition(Vector3 position) => Transform.Position = position;
}
