/*
 * Pairs each pack of coins or gems with a container from Heaps and paints all of them into one
 * atlas. A pack's place in its array decides its number and thereby its name, and the containers
 * grow with it.
 */
using Talvo.Art.Screen.Illustrations;

namespace Talvo.Art.Screen.Store;

/// <summary>The pictures of the six coin packs and the six diamond packs.</summary>
public static class PackPictures
{
    /// <summary>
    /// Both arrays below hold this many painters, so a new pack needs an entry in each.
    /// </summary>
    public const int PackCount = 6;

    private const float Size = 288;

    private static readonly Action<Painter>[] Coins =
    [
        painter => Heaps.Handful(painter, Goods.Coins),
        painter => Heaps.Bag(painter, Goods.Coins, "4FD08A", "12784E"),
        painter => Heaps.Crate(painter, Goods.Coins),
        painter => Heaps.Chest(painter, Goods.Coins, "E5484E", "8A1832"),
        painter => Heaps.Cart(painter, Goods.Coins),
        painter => Heaps.Vault(painter, Goods.Coins),
    ];

    private static readonly Action<Painter>[] Gems =
    [
        painter => Heaps.Handful(painter, Goods.Gems),
        painter => Heaps.Bag(painter, Goods.Gems, "B478FF", "5420B8"),
        painter => Heaps.Case(painter, Goods.Gems),
        painter => Heaps.Chest(painter, Goods.Gems, "8A52F0", "3A1C9E"),
        painter => Heaps.Safe(painter, Goods.Gems),
        painter => Heaps.Vault(painter, Goods.Gems),
    ];

    /// <param name="pack">From 1 to <see cref="PackCount"/>.</param>
    public static string NameOf(bool isGems, int pack) => $"{(isGems ? "gem" : "coin")} pack {pack}";

    /// <summary>
    /// Keeps only the sprite of each picture. Nothing is stored here, so each call goes through the
    /// atlas again.
    /// </summary>
    public static Sprite[] CreateSprites() =>
        [.. Atlas().CreateSprites(ScreenTexture.Paint("screen/packs", () => Atlas().Paint())).Values.Select(picture => picture.Sprite)];

    /// <summary>
    /// Coins and gems share one atlas, so their names must differ, which the prefix from NameOf
    /// ensures.
    /// </summary>
    private static SpriteAtlas Atlas() => new(width: 1040, [.. Recipes(Coins, isGems: false), .. Recipes(Gems, isGems: true)]);

    /// <summary>
    /// The index starts at 0 and pack numbers at 1, so the first painter becomes "coin pack 1" or
    /// "gem pack 1".
    /// </summary>
    private static IEnumerable<SpriteRecipe> Recipes(Action<Painter>[] packs, bool isGems) =>
        packs.Select((paint, index) => IllustrationRecipes.Recipe(NameOf(isGems, index + 1), paint, Size));
}
