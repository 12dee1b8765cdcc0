namespace Talvo.Objectives;

/// <summary>How far a count has come. Whoever keeps statistics with this count holds the same object.</summary>
public class ObjectiveValues
{
    public float Value { get; set; }

    /// <inheritdoc cref="Objective.ExtraValue"/>
    public float ExtraValue { get; set; }

    public float GetFullValue() => Value + ExtraValue;
}
