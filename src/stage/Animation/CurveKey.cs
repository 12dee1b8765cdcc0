#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public readonly record struct CurveKey(float At, float Value, float SlopeIn = 0, float SlopeOut = 0);
