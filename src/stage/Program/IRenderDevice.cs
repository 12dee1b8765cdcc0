#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public interface IRenderDevice
{
    void Begin(in DrawPass pass);
    void Draw(in DrawItem item);
    void End();
    void Copy(Texture source, RenderTexture? target, Material? material, int pass);
    void ReadPixels(Texture texture, Span<Color> pixels);
    void Free(StageObject asset);
}
