namespace Stage;

/// <summary>All layout inputs apart from the characters. Sizes are ems in the label's units.</summary>
internal readonly record struct TextSettings(
    Font Font,
    FontStyle Style,
    float MinSize,
    float MaxSize,
    HorizontalAlign Horizontal,
    VerticalAlign Vertical,
    bool Wraps,
    float LineSpacing,
    bool HasMarkup,
    Rect? Area
);
