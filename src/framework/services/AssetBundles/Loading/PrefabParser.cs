/*
 * Turns a loaded prefab into the T that its template's Get returns. The request overload unwraps
 * Asset and hands it to the other; subAssetName has no effect.
 */
using Stage;

namespace Korvat.ResourceManagement;

public sealed class PrefabParser : IAssetParser
{
    public T? Parse<T>(AssetRequest request, string? subAssetName)
        where T : StageObject => Parse<T>(request.Asset, subAssetName);

    /// <summary>
    /// A null asset fails the type test, so it throws just as a wrong type does.
    /// </summary>
    public T? Parse<T>(object? loaded, string? subAssetName)
        where T : StageObject =>
        loaded is SceneObject template
            ? template.Get<T>()
            : throw new InvalidCastException($"A template with a {typeof(T).Name} is needed, not {loaded ?? "null"}.");
}
