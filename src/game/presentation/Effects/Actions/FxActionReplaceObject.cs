using Stage;

namespace Talvo.Effects;

/// <summary>Tells whoever asked for it which object is to take the place of the old one.</summary>
public class FxActionReplaceObject : IFxAction
{
    public SceneObject? Prefab;
    private Action<SceneObject?>? _onModelReplace;

    public void SetCallback(Action<SceneObject?> onModelReplace) => _onModelReplace = onModelReplace;

    public override void PlayAction(Transform? target) => _onModelReplace?.Invoke(Prefab);
}
