using Stage;

namespace Korvat.Utils.DynamicResource;

public sealed class DynamicResourceGameObject : DynamicResourceGeneric<SceneObject>;
