/*
 * Steps a swing calculator through 5000 frames of 0.01 s and checks the path it gives to a point
 * that starts at unit Z.
 */
using System.Numerics;
using Talvo.Character;

namespace Talvo.Tests.Run;

public class FlySwingTests : StageTest
{
    [Theory]
    [InlineData(FlyAmplitudeType.Curvy, 40)]
    [InlineData(FlyAmplitudeType.Line, 1)]
    public void A_swing_goes_from_side_to_side_without_a_jump_and_stays_in_its_area(FlyAmplitudeType type, float speed)
    {
        var swing = new TalvoStandardFlyControlProvider
        {
            _type = type,
            _horizontalAmplitudeLimit = 2,
            _verticalAmplitudeLimit = 1,
            _amplitudeHorizontalLimitOuterRatio = 0.5f,
            _speedAmplitudeLimit = speed,
        }.CreateAmplitudeCalculator();
        swing.Reset();
        var place = Vector3.UnitZ;
        var sides = new List<int>();
        for (var frame = 0; frame < 5000; frame++)
        {
            var before = place;
            swing.Apply(0.01f, ref place);
            // The first step may be longer because the start point need not lie on the swing's
            // path.
            Assert.InRange(Vector3.Distance(before, place), 0, frame == 0 ? 0.1f : 0.03f);
            Assert.InRange(place.X, -1, 1);
            Assert.InRange(place.Y, -1, 1);
            Assert.Equal(1, place.Z);
            // An empty list yields 0, which equals neither sign, so the first side is recorded as
            // well; later a side is added when it differs from the last.
            if (MathF.Abs(place.X) > 0.49f && sides.LastOrDefault() != MathF.Sign(place.X))
                sides.Add(MathF.Sign(place.X));
        }
        Assert.True(sides.Count > 5);
        Assert.Equal(-1, sides[0]);
    }
}
