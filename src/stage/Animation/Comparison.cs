namespace Stage;

/// <summary>How a transition looks at a parameter. Triggers and flags are set or not set, numbers are compared.</summary>
public enum Comparison
{
    Set,
    NotSet,
    Equal,
    NotEqual,
    Greater,
    Less,
}
