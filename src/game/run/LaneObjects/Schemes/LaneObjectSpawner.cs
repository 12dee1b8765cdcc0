using System.Globalization;
using Talvo.Track;

namespace Talvo.Track;

/// <summary>Places one lane object on a road.</summary>
/// <param name="ID">Unique in its scheme, and above 0.</param>
/// <param name="ParentID">The spawner that this one belongs to; 0 or below for none.</param>
/// <param name="Speed">Metres a second, for obstacles that move.</param>
/// <param name="StartMovingDistance">How near the runner comes before the obstacle moves.</param>
/// <param name="Name">The template's name, or one that a filter replaces.</param>
/// <param name="Transform">On the road; z is the distance along it.</param>
public sealed record LaneObjectSpawner(int ID, int ParentID, float Speed, float StartMovingDistance, string Name, SimpleTransform Transform)
{
    private const float DefaultStartMovingDistance = 40;

    public bool IsRoot => ParentID <= 0;

    /// <exception cref="FormatException">A field is missing or no number.</exception>
    public static LaneObjectSpawner Parse(string data)
    {
        var fields = data.Split('|');
        if (fields.Length < 5)
            throw new FormatException($"A spawner has five fields or more: '{data}'.");
        return new(
            int.Parse(fields[0], CultureInfo.InvariantCulture),
            int.Parse(fields[1], CultureInfo.InvariantCulture),
            float.Parse(fields[2], CultureInfo.InvariantCulture),
            fields.Length > 5 ? float.Parse(fields[5], CultureInfo.InvariantCulture) : DefaultStartMovingDistance,
            fields[3],
            SimpleTransform.Parse(fields[4])
        );
    }

    /// <summary>One line of a scheme.</summary>
    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{ID}|{ParentID}|{Speed:G7}|{Name}|{Transform}|{StartMovingDistance:G7}");
}
