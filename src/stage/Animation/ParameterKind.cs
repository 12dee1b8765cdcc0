namespace Stage;

public enum ParameterKind
{
    /// <summary>A bool that stays set until a transition consumes it.</summary>
    Trigger,
    Int,
    Bool,
    Float,
}
