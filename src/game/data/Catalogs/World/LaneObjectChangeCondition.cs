namespace Talvo.Data;

/// <summary>When a lane object is replaced.</summary>
public enum LaneObjectChangeCondition
{
    /// <summary>While a pigeon that destroys obstacles makes the runner unkillable.</summary>
    Unkillable = 0,
}
