#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public readonly record struct CastHit(Collider? Collider, Vector3 Point, Vector3 Normal, float Distance);
