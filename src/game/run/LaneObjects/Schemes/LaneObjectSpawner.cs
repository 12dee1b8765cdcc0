using System.Globalization;

namespace Talvo.Track;

/// <summary>Places one lane object on a road.</summary>
/// <param name="ID">Positive and unique within the scheme.</param>
/// <param name="ParentID">The parent spawner's id; 0 or less for a root.</param>
/// <param name="Speed">Metres per second, for moving obstacles.</param>
/// <param name="StartMovingDistance">Distance to the runner at which the obstacle starts moving.</param>
/// <param name="Name">A template name, or a placeholder that a filter replaces.</param>
/// <param name="Transform">Pose in road space.</param>
public sealed record LaneObjectSpawner(int ID, int ParentID, float Speed, float StartMovingDistance, string Name, SimpleTransform Transform)
{
    private const float DefaultStartMovingDistance = 40;

    public bool IsRoot => ParentID <= 0;

    /// <exception cref="FormatException">A field is missing or not a number.</exception>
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

    /// <summary>Formats the spawner as one line of a scheme.</summary>
    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{ID}|{ParentID}|{Speed:G7}|{Name}|{Transform}|{StartMovingDistance:G7}");
}
