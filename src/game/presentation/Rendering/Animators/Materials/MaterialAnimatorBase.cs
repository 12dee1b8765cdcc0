using Korvat.Core;
using Stage;

namespace Korvat.Util.MaterialAnimation;

/// <summary>Base class of the drivers that copy a value, which a clip may animate, to a material property every frame.</summary>
public class MaterialAnimatorBase : Script, IUpdatable
{
    public string propertyName = "";
    public MaterialAnimator? animator;
    public Material? mat;

    protected ShaderId propertyID;
    private FrameScheduler? scheduler;

    public virtual void Tick(float dt) { }

    protected override void OnEnabled()
    {
        propertyID = propertyName;
        if (animator is null || mat is null)
        {
            animator = SceneObject.Get<MaterialAnimator>();
            mat = animator?.GetMaterial();
        }
        scheduler = ServiceLocator.GetOrBind<FrameScheduler>();
        scheduler.Schedule(this);
    }

    protected override void OnDisabled() => scheduler?.Unschedule(this);
}
