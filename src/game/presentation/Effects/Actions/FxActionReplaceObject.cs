/*
 * Hands the authored prefab, which may be null, to the callback set last; without a callback,
 * playing does nothing.
 */
using Stage;

namespace Talvo.Effects;

/// <summary>Passes a replacement prefab to the registered callback.</summary>
public class FxActionReplaceObject : IFxAction
{
    public SceneObject? Prefab;
    private Action<SceneObject?>? _onModelReplace;

    public void SetCallback(Action<SceneObject?> onModelReplace) => _onModelReplace = onModelReplace;

    public override void PlayAction(Transform? target) => _onModelReplace?.Invoke(Prefab);
}
