/*
 * Runs the sway calculator of the flight control for 50 simulated seconds and checks its path
 * frame by frame. The position is handed back in each time, so every step builds on the last.
 */
using System.Numerics;
using Talvo.Character;

namespace Talvo.Tests.Run;

public class FlySwayTests : StageTest
{
    [Theory]
    [InlineData(FlyAmplitudeType.Curvy, 40)]
    [InlineData(FlyAmplitudeType.Line, 1)]
    public void The_sway_alternates_sides_smoothly_within_its_area(FlyAmplitudeType type, float speed)
    {
        var sway = new TalvoStandardFlyControlProvider
        {
            _type = type,
            _horizontalAmplitudeLimit = 2,
            _verticalAmplitudeLimit = 1,
            _amplitudeHorizontalLimitOuterRatio = 0.5f,
            _speedAmplitudeLimit = speed,
        }.CreateAmplitudeCalculator();
        sway.Reset();
        var position = Vector3.UnitZ;
        var sides = new List<int>();
        for (var frame = 0; frame < 5000; frame++)
        {
            var before = position;
            sway.Apply(0.01f, ref position);
            // The first step may be larger because it leads from the centre onto the path.
            Assert.InRange(Vector3.Distance(before, position), 0, frame == 0 ? 0.1f : 0.03f);
            // A horizontal limit of 2 is the full width, so 1 to either side.
            Assert.InRange(position.X, -1, 1);
            Assert.InRange(position.Y, -1, 1);
            Assert.Equal(1, position.Z);
            // Notes a side only when it changes. An empty list yields 0, which equals neither
            // sign, so the first side is noted too.
            if (MathF.Abs(position.X) > 0.49f && sides.LastOrDefault() != MathF.Sign(position.X))
                sides.Add(MathF.Sign(position.X));
        }
        Assert.True(sides.Count > 5);
        Assert.Equal(-1, sides[0]);
    }
}
