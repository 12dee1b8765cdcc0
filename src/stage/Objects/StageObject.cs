#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public abstract class StageObject
{
    public virtual string Name { get; set; }
    public int ObjectId { get; }
}
