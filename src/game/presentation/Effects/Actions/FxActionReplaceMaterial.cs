/*
 * Assigns the material to the renderer's shared material on play, and logs an error if the
 * renderer is missing.
 */
using Korvat.Logging;
using Stage;

namespace Talvo.Effects;

public class FxActionReplaceMaterial : IFxAction
{
    public Renderer? Renderer;
    public Material? Material;

    public override void PlayAction(Transform? target)
    {
        if (Renderer.Exists())
            Renderer.SharedMaterial = Material;
        else
            Log.Error("FxEventManager is set up wrongly ");
    }
}
