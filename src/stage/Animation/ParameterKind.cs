namespace Stage;

public enum ParameterKind
{
    /// <summary>A flag that stays set until a transition uses it.</summary>
    Trigger,
    Int,
    Bool,
    Float,
}
