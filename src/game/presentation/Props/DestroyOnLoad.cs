using Stage;

namespace Talvo.Props;

/// <summary>On objects that only the builders of a scene need.</summary>
public class DestroyOnLoad : Script
{
    protected override void OnWake() => Objects.Destroy(SceneObject);
}
