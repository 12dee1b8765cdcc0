/*
 * Finds the uniforms of a pass by scanning its GLSL text with regular expressions. The first
 * access to Uniforms runs the scan and keeps the result, so Source must be complete before then.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Stage;

/// <summary>
/// One GLSL program. Both stages share one source, selected by VERTEX and FRAGMENT. A uniform's initializer is its default value.
/// </summary>
[Authored]
public sealed partial class ShaderPass
{
    private ShaderUniform[]? _uniforms;

    public string Source { get; set; } = "";
    public Blending Blending { get; set; }
    public Culling Culling { get; set; }

    internal ShaderUniform[] Uniforms => _uniforms ??= [.. Declarations().Matches(Source).Select(Read)];

    private static ShaderUniform Read(Match declaration)
    {
        var type = declaration.Groups["type"].Value;
        var numbers = Numbers()
            .Matches(declaration.Groups["value"].Value)
            .Select(found => float.Parse(found.Value, CultureInfo.InvariantCulture));
        // A single number fills all four components, so "vec3(0.5)" gives 0.5 four times.
        // Otherwise missing components are 0: "vec2(1, 2)" gives (1, 2, 0, 0).
        return new(
            declaration.Groups["name"].Value,
            type,
            numbers.ToArray() switch
            {
                [] => default,
                [var same] => new(same),
                [var x, var y, .. var rest] => new(x, y, rest.ElementAtOrDefault(0), rest.ElementAtOrDefault(1)),
            }
        );
    }

    /// <summary>
    /// The vec prefix is matched outside the value group, so that its digit is not read as a
    /// number.
    /// </summary>
    [GeneratedRegex(@"\buniform\s+(?<type>\w+)\s+(?<name>\w+)\s*(=\s*(vec\d)?(?<value>[^;]*))?;")]
    private static partial Regex Declarations();

    [GeneratedRegex(@"-?(\d+\.?\d*|\.\d+)([eE][-+]?\d+)?")]
    private static partial Regex Numbers();
}
