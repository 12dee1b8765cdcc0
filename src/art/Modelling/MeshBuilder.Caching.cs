using System.Runtime.InteropServices;

namespace Talvo.Art.Modelling;

/// <content>Caching of meshes that are too expensive to generate in every build.</content>
public sealed partial class MeshBuilder
{
    /// <summary>Returns the recipe's mesh from the <see cref="ArtCache"/>, generating it on a miss.</summary>
    /// <param name="inputs">The values that the generator captures.</param>
    public static MeshBuilder Cached(string recipe, Func<MeshBuilder> make, string inputs = "")
    {
        var made = new Lazy<MeshBuilder>(make);
        var cached = new MeshBuilder();
        cached.Vertices.AddRange(Load("vertices", mesh => mesh.Vertices));
        cached.Triangles.AddRange(Load("triangles", mesh => mesh.Triangles));
        return cached;

        ReadOnlySpan<T> Load<T>(string part, Func<MeshBuilder, List<T>> pick)
            where T : unmanaged =>
            MemoryMarshal.Cast<byte, T>(
                ArtCache.Get(
                    recipe,
                    $"{part} {CodeFingerprint.Of(make.Method)}{inputs}",
                    () => MemoryMarshal.AsBytes<T>([.. pick(made.Value)]).ToArray()
                )
            );
    }
}
