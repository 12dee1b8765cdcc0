using System.Numerics;
using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Korvat.Util;
using Stage;

namespace Talvo.GUI;

/// <summary>The reward popup, and the single card that flies to the navigator.</summary>
public class GUIRewardAnim : GUIScreen
{
    /// <summary>The most cards that are shown enlarged, in one line.</summary>
    private const int MaxLargeCards = 3;

    public DataModel<RewardAnimFields> Fields = new();
    public DataModel<RewardItemList> ItemList = new();

    /// <summary>The clip player with both show clips. Its default clip shrinks the card during the flight.</summary>
    public ClipPlayer VFX_ShowAnim = null!;
    public SectionAnimation SectionAnimation = null!;
    public GUIContainer Container = null!;

    /// <summary>The sparkles that follow the card.</summary>
    public SectionAnimation[] Trail = [];

    /// <summary>Plays the flight's sound and the burst at its end when it is activated.</summary>
    public SceneObject FlightEffects = null!;

    /// <summary>Scales the list around the centre of its first line.</summary>
    public Transform ListZoom = null!;
    public float LargeCardScale = 1;

    /// <summary>Cards that only fly do not wait for each other.</summary>
    public override bool AllowsMultiple => !NeedInputEater;

    /// <summary>Enlarges and centres a single line of cards.</summary>
    public void FitList()
    {
        if (ItemList.Count > MaxLargeCards)
            return;

        ListZoom.LocalPosition = Vector3.Zero;
        ListZoom.LocalScale = new(LargeCardScale, LargeCardScale, 1);
    }

    public void PlaceCard(Vector3 position) => SectionAnimation.SetTargetPosition(AtOwnDepth(position));

    public void PlayFlight(Vector3 from, Vector3 to)
    {
        (from, to) = (AtOwnDepth(from), AtOwnDepth(to));
        if (from == to)
            return;

        VFX_ShowAnim.Play();
        FlightEffects.IsActive = true;
        SectionAnimation.Play(from, to);
        foreach (var sparkle in Trail)
        {
            sparkle.SceneObject.IsActive = true;
            sparkle.Play(from, to);
        }
    }

    /// <summary>Moves a position to this view's depth, so that the caller's screen and the bars do not hide the card.</summary>
    private Vector3 AtOwnDepth(Vector3 position) => position with { Z = Transform.Position.Z };
}

public class RewardAnimFields : DataRow
{
    public DataField SingleComponent = null!;
    public DataField MultiComponent = null!;
    public DataField ItemSlot = null!;
    public DataField Title = null!;
    public DataField ButtonsSingleComponent = null!;
    public DataField ButtonsMultiComponent = null!;
    public EventField OnOk = null!;
    public EventField OnCancelVideo = null!;
    public EventField OnVideo = null!;
}
