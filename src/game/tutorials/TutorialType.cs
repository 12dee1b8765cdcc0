namespace Talvo.Tutorials;

/// <summary>The tutorials in order. The server stores the completed ones as a bit mask.</summary>
[Flags]
public enum TutorialType : ulong
{
    None = 0,
    Ingame = 1,
    BundlePurchase = 2,
    CharacterUnlock = 4,
    SkillUpgrade1 = 8,
    FieldTraining = 16,
    IconSelection = 32,
    NameTagSelection = 64,
    FieldTraining2 = 128,
    ClaimAchievement = 256,
    MysteryBoxPurchase = 512,
    CharacterUpgrade = 1024,
    SkillUpgrade2 = 2048,
    Max = 4096,
}
