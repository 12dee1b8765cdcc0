namespace Stage;

/// <summary>
/// One letter of a font: how far it moves the pen, and where its picture lies on the <see cref="LetterSheet"/>.
/// <paramref name="Advance"/> in ems, the rest in texels; <paramref name="Left"/> and <paramref name="Bottom"/> lead from the pen to the picture.
/// </summary>
internal readonly record struct Letter(
    int Code,
    LetterPlane Plane,
    float Advance,
    short X,
    short Y,
    short Width,
    short Height,
    short Left,
    short Bottom
)
{
    /// <summary>Its part of the sheet, with so many texels around the letter itself.</summary>
    public Rect Cell(int margin)
    {
        var trim = LetterSheet.Reach - margin;
        return new(X + trim, Y + trim, Width - 2 * trim, Height - 2 * trim);
    }
}
