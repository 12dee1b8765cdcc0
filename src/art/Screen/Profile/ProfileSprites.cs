using Talvo.Art.Screen.Illustrations;

namespace Talvo.Art.Screen.Profile;

/// <summary>The sprites that players choose for their profile.</summary>
public static class ProfileSprites
{
    private const float AvatarSize = 300;
    private const float NameTagHeight = 144;

    /// <summary>Returns the avatars, which are named by <see cref="AvatarName"/>.</summary>
    public static Sprite[] CreateAvatars() => Create(AvatarAtlas(), ScreenTexture.Paint("screen/avatars", () => AvatarAtlas().Paint()));

    /// <summary>Returns the name tags, which are named by <see cref="NameTagName"/>.</summary>
    public static Sprite[] CreateNameTags() =>
        Create(NameTagAtlas(), ScreenTexture.Paint("screen/name-tags", () => NameTagAtlas().Paint()));

    /// <param name="number">The one-based index.</param>
    public static string AvatarName(int number) => $"avatar {number}";

    /// <param name="number">The one-based index.</param>
    public static string NameTagName(int number) => $"name tag {number}";

    private static Sprite[] Create(SpriteAtlas atlas, Texture texture) =>
        [.. atlas.CreateSprites(texture).Values.Select(padded => padded.Sprite)];

    private static SpriteAtlas AvatarAtlas() =>
        new(width: 1088, Avatars.All.Select((paint, index) => IllustrationRecipes.Recipe(AvatarName(index + 1), paint, AvatarSize)));

    private static SpriteAtlas NameTagAtlas() =>
        new(
            width: 1024,
            NameTags.All.Select(
                (paint, index) =>
                    IllustrationRecipes.Recipe(NameTagName(index + 1), paint, NameTagHeight, width: NameTagHeight * NameTags.Width / 100)
            )
        );
}
