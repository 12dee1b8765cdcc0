#pragma warning disable
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Stage;

public sealed class TextEntry
{
    public static TextEntry Open(string text, TextEntryKind kind = TextEntryKind.Any, bool isMultiline = false, int maxCharacters = 0) =>
        throw null!;

    public TextEntryState State { get; }
    public string Text { get; set; }
    public int Caret { get; set; }

    public void Close() => throw null!;
}
