using Talvo.Art.Sky;
using Talvo.Art.Streets;

namespace Talvo.Art.Vistas;

/// <summary>A view along some roads of an environment, from which its poster and its menu backdrop are made.</summary>
/// <param name="Roads">Straight roads, laid end to end from the origin.</param>
internal sealed record Vista(byte[] Atlas, byte[] Ground, Mesh FarSet, Mood Mood, StreetModel[] Roads)
{
    /// <summary>Returns a square PNG file.</summary>
    public byte[] Render() => new VistaRenderer(this).Render();
}
