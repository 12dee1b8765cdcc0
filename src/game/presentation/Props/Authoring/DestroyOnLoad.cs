using Stage;

namespace Talvo.Props;

/// <summary>Destroys an authoring-only object on load.</summary>
public class DestroyOnLoad : Script
{
    protected override void OnAwake() => Objects.Destroy(SceneObject);
}
