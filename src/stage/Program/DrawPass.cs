#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public readonly record struct DrawPass(RenderTexture? Target, CameraClear Clear, Color ClearColor, Matrix4x4 View, Matrix4x4 Projection);
