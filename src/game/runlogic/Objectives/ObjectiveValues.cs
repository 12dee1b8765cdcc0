namespace Talvo.Objectives;

/// <summary>The current value of a statistic. The instance is shared by all statistics that contain it.</summary>
public class ObjectiveValues
{
    public float Value { get; set; }

    /// <inheritdoc cref="Objective.ExtraValue"/>
    public float ExtraValue { get; set; }

    public float GetFullValue() => Value + ExtraValue;
}
