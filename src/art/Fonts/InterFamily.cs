using System.Reflection;
using System.Text;
using SkiaSharp;

namespace Talvo.Art.Fonts;

/// <summary>
/// The game's typefaces. Their package embeds them as one resource: index length, version and file count, then path, offset and size of
/// each file, then the file data.
/// </summary>
public static class InterFamily
{
    private static readonly byte[] Files = ReadFiles();

    public static SKTypeface SemiBold { get; } = Open("Inter-SemiBold.ttf");
    public static SKTypeface Bold { get; } = Open("Inter-Bold.ttf");

    public static byte[] SemiBoldFile => Extract("Inter-SemiBold.ttf");

    private static byte[] ReadFiles()
    {
        // The art cache is keyed on code, not on embedded files. The version in this name invalidates it when the font package changes.
        var package = Assembly.Load(Read(typeof(InterFamily).Assembly, "Inter-12.1.6.dll"));
        return Read(package, "!AvaloniaResources");
    }

    private static SKTypeface Open(string file) => SKTypeface.FromData(SKData.CreateCopy(Extract(file)));

    private static byte[] Extract(string file)
    {
        using var index = new BinaryReader(new MemoryStream(Files), Encoding.UTF8);
        var start = 4 + index.ReadInt32();
        index.ReadInt32();
        for (var left = index.ReadInt32(); left > 0; left--)
        {
            var path = index.ReadString();
            var offset = index.ReadInt32();
            var size = index.ReadInt32();
            if (path.EndsWith("/" + file, StringComparison.Ordinal))
                return Files.AsSpan(start + offset, size).ToArray();
        }
        throw new FileNotFoundException($"The font package holds no '{file}'.");
    }

    private static byte[] Read(Assembly assembly, string resource)
    {
        using var stream =
            assembly.GetManifestResourceStream(resource) ?? throw new FileNotFoundException($"{assembly} holds no '{resource}'.");
        var bytes = new byte[stream.Length];
        stream.ReadExactly(bytes);
        return bytes;
    }
}
