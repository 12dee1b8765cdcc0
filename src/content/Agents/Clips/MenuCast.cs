/*
 * Supplies the poses from which MenuClips builds an agent's menu animations. Of picks a method by
 * agent, and each method first makes a stance and then derives the greeting, triumph and habits
 * from it, so a change to the stance carries through to the channels they leave alone. Hands are
 * placed by wrist position through Reach, with x counted outwards from the body on either side.
 * The helpers at the end hold gestures that several agents share.
 */
using Talvo.Content.Agents.Posing;
using Talvo.Definitions;
using static Talvo.Content.Agents.Posing.Pose;
using static Talvo.Content.Agents.Posing.Side;

namespace Talvo.Content.Agents.Clips;

/// <summary>The key poses that give each agent its character in the menus. A prop is held in the right hand.</summary>
internal static class MenuCast
{
    /// <summary>
    /// These directions tell the solver to which side of the line from shoulder to wrist the elbow
    /// should bend. Like the wrist positions they have x pointing outwards, so one value serves
    /// both arms.
    /// </summary>
    private static readonly Vector3 ElbowDown = new(0.5f, -1, 0);
    private static readonly Vector3 ElbowOut = new(1, -0.3f, 0);
    private static readonly Vector3 ElbowBack = new(1, 0, -0.45f);

    /// <summary>
    /// Each call builds the poses anew. A new agent type needs a case here, or its menu fails with
    /// the exception below.
    /// </summary>
    public static MenuClips Of(CharacterSkinType agent) =>
        agent switch
        {
            CharacterSkinType.Rennik1 => Charmer(),
            CharacterSkinType.Dravel1 => Gentleman(),
            CharacterSkinType.Yarla1 => Burglar(),
            CharacterSkinType.Rennik2 => Daredevil(),
            CharacterSkinType.Yarla2 => Glider(),
            _ => throw new ArgumentOutOfRangeException(nameof(agent), agent, "This agent has no menu poses."),
        };

    private static MenuClips Charmer()
    {
        // Later calls override earlier ones, so the left hand leaves the hip in each pose below
        // that reaches with it.
        var stance = WeightOnLeft(sway: 1).Arm(Right, forward: 2, @out: 15, elbow: 5, hand: 13).HandOnHip(Left);
        var straightenTie = stance.Head(bend: -6, turn: 14).Reach(Left, new(0.10f, 1.29f, 0.19f), ElbowDown, hand: 15);
        var touchGlasses = stance.Head(bend: 7, turn: 2, lean: -4).Reach(Left, new(0.235f, 1.55f, 0.13f), ElbowDown, hand: 10);
        // The poses after Triumph fill the Habits array in this order, which sets the index for
        // MenuClips.Habit: the tie is 0, the glasses 1 and the watch 2.
        return new(
            stance,
            Greeting: stance.Head(bend: -3, turn: 6, lean: 6).Chest(lean: 6).Salute(),
            Triumph: stance.Chest(bend: -8, lean: 7).Head(bend: -10, turn: -8).FistUp(Left),
            straightenTie,
            touchGlasses,
            stance.LookingAtWatch()
        );
    }

    private static MenuClips Gentleman()
    {
        // This stance is built from Straight and not from WeightOnLeft: the feet stand level and
        // equally wide, and the left hand is held in front of the body.
        var stance = Straight
            .Hips(up: -0.008f, turn: -8)
            .Spine(bend: -3)
            .Chest(bend: -3, turn: 2)
            .Head(bend: -3, turn: 4, lean: -2)
            .Foot(Both, @out: 0.125f, turn: 26)
            .Arm(Right, forward: 4, @out: 22, elbow: 10, hand: 12)
            .Reach(Left, new(0.19f, 1.16f, 0.245f), ElbowDown, hand: 30);
        var twirlMoustache = stance.Head(bend: -5, turn: -10, lean: 4).Reach(Left, new(0.175f, 1.45f, 0.19f), ElbowDown, hand: 15);
        // Greeting and Triumph share this point. It is fixed relative to the chest and not to the
        // head, so a larger head bend in either pose moves the brim away from the hand.
        var atBrim = new Vector3(0.27f, 1.66f, 0.14f);
        // For the bow the hips move back by 0.04 while hips and spine bend forward.
        return new(
            stance,
            Greeting: stance.Hips(ahead: -0.04f, bend: 10).Spine(bend: 6).Head(bend: 5).Reach(Left, atBrim, ElbowOut, hand: 15),
            Triumph: stance
                .Chest(bend: -8)
                .Head(bend: -9)
                .Reach(Left, atBrim, ElbowOut, hand: 15)
                .Reach(Right, new(0.40f, 1.33f, 0.17f), new(0.2f, -1, 0)),
            twirlMoustache,
            stance.LookingAtWatch()
        );
    }

    private static MenuClips Burglar()
    {
        // Sway 2 shifts the hips 0.06 to the left and leans them by 6, and spine and chest lean
        // back by 4 each. The Foot calls then narrow the stance and lift the right heel.
        var stance = WeightOnLeft(sway: 2)
            .Head(bend: 4, turn: -6, lean: -5)
            .Foot(Left, @out: 0.08f)
            .Foot(Right, ahead: 0.08f, @out: 0.19f, heel: 18, turn: 24)
            .Reach(Right, new(0.36f, 1.33f, 0.13f), new(0.1f, -1, 0.1f))
            .HandOnHip(Left);
        // Here the hand with the prop comes to the face, so the target depends on the prop's size
        // and on how it sits in the hand.
        var blowOnMuzzle = stance.Head(bend: -8, turn: 38).Reach(Right, new(0.27f, 1.24f, 0.17f), new(0.1f, -1, 0));
        var tidyHair = stance.Head(bend: 2, turn: 10, lean: 8).Reach(Left, new(0.25f, 1.54f, 0.03f), new(1, -0.3f, 0.6f), hand: 20);
        return new(
            stance,
            Greeting: stance.Chest(turn: 4).Head(turn: 16, lean: 7).Reach(Right, new(0.46f, 1.36f, 0.38f), ElbowDown),
            Triumph: stance.Chest(bend: -7, lean: -2).Head(bend: -8, turn: 10).Reach(Right, new(0.48f, 1.62f, 0.12f), ElbowDown),
            blowOnMuzzle,
            tidyHair
        );
    }

    private static MenuClips Daredevil()
    {
        // Both hands start on the hips, which lets Triumph raise both fists while Greeting and the
        // habits move the left arm alone.
        var stance = Straight
            .Hips(up: -0.026f, ahead: 0.015f, turn: 12)
            .Spine(bend: -3)
            .Chest(bend: -5, turn: 2)
            .Head(bend: -3, turn: 2, lean: 3)
            .Foot(Both, @out: 0.215f, turn: 18)
            .HandOnHip(Both);
        var flex = stance.Head(turn: -30, bend: 4).Reach(Left, new(0.42f, 1.53f, 0.06f), new(1, -0.8f, 0.3f), hand: 10);
        var adjustGoggles = stance.Head(bend: 5, lean: -4).Reach(Left, new(0.235f, 1.68f, 0.13f), ElbowOut, hand: 20);
        return new(
            stance,
            Greeting: stance.Chest(lean: 6).Head(bend: -10, turn: -10).FistUp(Left),
            Triumph: stance.Chest(bend: -9).Head(bend: -12).FistUp(Both),
            flex,
            adjustGoggles
        );
    }

    private static MenuClips Glider()
    {
        // Mirrored comes last and swaps everything before it, so the weight ends up on the right
        // leg and the left foot is the one in front with its heel raised. Left and Right in the
        // poses below mean the real sides again.
        var stance = WeightOnLeft(sway: 1.6f)
            .Foot(Left, @out: 0.06f, turn: 4)
            .Foot(Right, ahead: 0.12f, @out: 0.11f, heel: 22, turn: 4)
            .Head(bend: 2, turn: -4, lean: -6)
            .Arm(Both, forward: 2, @out: 32, elbow: 14, hand: -22)
            .Mirrored();
        var listen = stance.Head(bend: 4, turn: 12, lean: -8).Reach(Left, new(0.29f, 1.53f, 0.04f), ElbowDown, hand: 15);
        // An out angle of 90 is level with the shoulder. The arms are thus 8 below level here, and
        // Triumph lifts them to 118, which is 28 above.
        var spread = stance.Arm(Both, forward: 0, @out: 82, elbow: 8, hand: -10);
        // The last habit raises the right arm and turns the head towards it. MenuClips.Habit still
        // adds its small movements to the left arm.
        return new(
            stance,
            Greeting: spread.Hips(up: -0.018f, bend: 5).Chest(lean: 9).Head(bend: 7, lean: 9),
            Triumph: spread.Arm(Both, @out: 118).Chest(bend: -8).Head(bend: -10),
            listen,
            stance.Arm(Right, @out: 70).Head(turn: 42, bend: 12)
        );
    }

    /// <param name="sway">1 is relaxed; more pushes the hip further out.</param>
    private static Pose WeightOnLeft(float sway) =>
        Straight
            .Hips(up: -0.014f, aside: -0.030f * sway, turn: 8, lean: 3 * sway)
            .Spine(bend: -1, turn: -2, lean: -2 * sway)
            .Chest(bend: -3, turn: -2, lean: -2 * sway)
            .Head(bend: 1, turn: 8, lean: 3)
            .Foot(Left, @out: 0.12f, turn: 12)
            .Foot(Right, ahead: 0.09f, @out: 0.18f, turn: 18);

    extension(Pose pose)
    {
        // Both is accepted as well as a single side, because the outward x suits either arm.
        private Pose HandOnHip(Side side) => pose.Reach(side, new(0.235f, 1.025f, 0.035f), ElbowBack, hand: 10);

        // The shoulder is raised along with the arm, and Reach then sets the arm itself.
        private Pose FistUp(Side side) => pose.Shoulder(side, up: 12).Reach(side, new(0.45f, 1.72f, 0.10f), new(1, -0.3f, 0.4f));

        private Pose Salute() => pose.Shoulder(Left, up: 6).Reach(Left, new(0.225f, 1.63f, 0.15f), ElbowOut, hand: 10);

        // This sets the head as well as the left arm, so head angles set before it are replaced.
        private Pose LookingAtWatch() => pose.Head(bend: 18, turn: -12, lean: -4).Reach(Left, new(0.10f, 1.22f, 0.32f), ElbowOut);
    }
}
