/*
 * Combines text styles as bit flags: Bold | Italic is 3.
 */
namespace Stage;

[Flags]
public enum FontStyle
{
    Normal = 0,
    Bold = 1,
    Italic = 2,
    Underline = 4,
    Strikethrough = 8,
    LowerCase = 16,
    UpperCase = 32,
}
