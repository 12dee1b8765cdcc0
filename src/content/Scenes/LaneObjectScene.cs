/*
 * Lines up the lane objects on a straight street and registers a tour that stops before each row.
 * AddTo lays the roads, joins the visible objects with the local obstacles, cuts them into rows of
 * three and lets Show place each one. The camera poses are computed from the same rows and the
 * same Spacing, so objects and stops stay in step.
 */
using Talvo.Art.Streets;
using Talvo.Content.Building;
using Talvo.Content.Environments;
using Talvo.Track;

namespace Talvo.Content.Scenes;

/// <summary>
/// The preview scene "LaneObjects": all lane objects in rows of three, each obstacle followed by its frozen and broken variants.
/// </summary>
internal sealed class LaneObjectScene : IContentProvider
{
    /// <summary>
    /// Has to hold a whole row: an object stands 3 past the start of its row and its broken variant
    /// 8 further, at 11, which leaves 20 clear before the next object at 31.
    /// </summary>
    private const float Spacing = 28;

    public async Task AddTo(ContentBuilder content)
    {
        var objects = await content.Of<LaneObjects>();
        var street = SceneObject.Template("LaneObjects");
        var lagoon = (await content.Of<EnvironmentAssets>()).All[0];
        // Places ten roads from z = -70 to z = 560, whatever the number of rows. The first lies
        // behind the first camera pose. Row 20 would stand at z = 563, so a much longer list needs
        // more roads.
        for (var road = -1; road < 9; road++)
            PreviewScenes.Instantiate(lagoon.Roads[0], street, new(0, 0, road * 70));

        var local = (await content.Of<LocalObstacles>()).All;
        // Joining before cutting lets the local obstacles fill up the last row of the others. The
        // final row may hold fewer than three; a single object there stands in the left lane.
        var rows = objects.Visible.Concat(local).Chunk(3).ToArray();
        for (var row = 0; row < rows.Length; row++)
        for (var lane = 0; lane < rows[row].Length; lane++)
            Show(rows[row][lane], street, new((lane - 1) * RoadLayout.LaneWidth, 0, row * Spacing + 3));
        await content.AddTour(
            "LaneObjects",
            lagoon.MoodSetter,
            street,
            [.. rows.Select((_, row) => new SimpleTransform(new(0, 0, row * Spacing), Quaternion.Identity))],
            secondsPerPose: 1
        );
    }

    private static void Show(SceneObject template, SceneObject street, Vector3 position)
    {
        PreviewScenes.Instantiate(template, street, position);
        // The pattern matches just obstacles that have both a frozen and a broken view. For
        // anything else the plain copy is all that is shown.
        if (template.Get<LaneObjectObstacle>() is not { ViewFrozen: { } frozen, ViewBroken: { } broken })
            return;
        PreviewScenes.Instantiate(frozen, street, position + new Vector3(0, 0, 3.5f));
        var pieces = PreviewScenes.Instantiate(broken, street, position + new Vector3(0, 0, 8));

        // The clip is shared with the game's own template, where it must play only once.
        var player = pieces.Get<ClipPlayer>()!;
        player.DefaultClip = Objects.Instantiate(player.DefaultClip!);
        player.DefaultClip.Loops = true;
    }
}
