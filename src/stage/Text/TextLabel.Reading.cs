/*
 * Answers spatial queries about the laid-out text: world bounds, character boxes and the link
 * under a pixel. Each goes through Layout, which first rebuilds a stale layout, so results match
 * the current text and settings. LinkAt builds on GetCharacter and the link index that TextMarkup
 * stored in each element.
 */
using System.Numerics;

namespace Stage;

public sealed partial class TextLabel
{
    /// <summary>World-space bounds of the visible glyphs, without their outline.</summary>
    public override Bounds Bounds
    {
        get
        {
            var seen = Layout.Extent;
            var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            for (var corner = 0; corner < 4; corner++)
            {
                // Bit 0 of corner picks left or right and bit 1 bottom or top; a rotated label can
                // have its extremes at any of the four.
                var at = Transform.ToWorldPoint(new(seen.X + seen.Width * (corner & 1), seen.Y + seen.Height * (corner >> 1), 0));
                low = Vector3.Min(low, at);
                high = Vector3.Max(high, at);
            }
            return new((low + high) / 2, (high - low) / 2);
        }
    }

    /// <summary>Returns a character's box, from the line's descent to its ascent.</summary>
    public CharacterBox GetCharacter(int index)
    {
        var layout = Layout;
        // The unsigned cast makes a negative index fail this check too.
        if ((uint)index >= (uint)layout.Elements.Length)
            throw new ArgumentOutOfRangeException(nameof(index), index, $"The text '{Name}' has {layout.Elements.Length} characters.");
        ref readonly var element = ref layout.Elements[index];
        var foot = element.Pen with { Y = element.Pen.Y - Font.Descent * layout.Size };
        var right = foot.X + element.Advance * layout.Size;
        return new(foot, foot with { X = right }, new(right, element.Pen.Y + Font.Ascent * layout.Size));
    }

    /// <summary>Returns the id of the link under a screen position, or null.</summary>
    public string? LinkAt(Camera camera, Vector2 pixel)
    {
        var near = Transform.ToLocalPoint(camera.ScreenToWorld(new(pixel, 1)));
        var far = Transform.ToLocalPoint(camera.ScreenToWorld(new(pixel, 2)));
        // Follows the ray to the label's plane, local Z = 0: depths 6 and 4 give a factor of 3.
        var point = near + (far - near) * (near.Z / (near.Z - far.Z));
        for (var index = 0; index < CharacterCount; index++)
        {
            var box = GetCharacter(index);
            var isHit =
                point.X >= box.BottomLeft.X && point.X <= box.TopRight.X && point.Y >= box.BottomLeft.Y && point.Y <= box.TopRight.Y;
            // In "<link=a>" the stored index is 6, and the id runs to the next '>'.
            if (isHit && Layout.Elements[index].Link is var link and > 0)
                return Characters[link..(link + Characters[link..].IndexOf('>'))].ToString();
        }
        return null;
    }
}
