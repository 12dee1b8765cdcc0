/*
 * Runs RequiredFieldCheck on a small template hierarchy and expects an exception for an authored
 * field that is null though its type is not nullable.
 */
using Talvo.Content.Building;

namespace Talvo.Content.Tests.Building;

public class RequiredFieldCheckTests : StageTest
{
    [Fact]
    public void An_unset_required_field_is_reported_with_its_template_and_an_optional_one_is_not()
    {
        var template = SceneObject.Template("Crate");
        var lid = SceneObject.Template("Lid");
        lid.Transform.SetParent(template.Transform);
        var hinge = lid.Add<Hinge>();

        var error = Assert.Throws<InvalidDataException>(() => RequiredFieldCheck.Run([template]));
        Assert.Equal("Crate/Lid: Hinge._axis is not set.", error.Message);

        hinge._axis = template.Transform;
        RequiredFieldCheck.Run([template]);
    }

    private sealed class Hinge : Script
    {
        /// <summary>
        /// Null at run time in spite of its non-nullable type, which the check must report; _stop
        /// differs only in being declared nullable.
        /// </summary>
        [Authored]
        internal Transform _axis = null!;

        [Authored]
        internal Transform? _stop = null;
    }
}
