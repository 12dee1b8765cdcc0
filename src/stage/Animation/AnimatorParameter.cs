/*
 * Describes a controller parameter by its name, kind and default value.
 */
namespace Stage;

[Authored]
public sealed record AnimatorParameter(string Name, ParameterKind Kind, float Default = 0)
{
    private AnimatorParameter()
        : this("", default) { }
}
