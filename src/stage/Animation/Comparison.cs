namespace Stage;

/// <summary>Operator of a transition condition. Set and NotSet apply to triggers and bools, the others to numbers.</summary>
public enum Comparison
{
    Set,
    NotSet,
    Equal,
    NotEqual,
    Greater,
    Less,
}
