/*
 * Checks that Clone copies a subtree as it stands, with references inside it turned to the copies,
 * and that a template's components are not created before it is cloned. Gadget records what it saw
 * in OnCreated, which shows the order of these steps.
 */
using System.Numerics;

namespace Engine.Tests.Templates;

public sealed class CloneTests : WorldTest
{
    [Fact]
    public void A_clone_has_the_current_state_and_references_to_its_own_nodes()
    {
        var outside = new Node("outside");
        var root = new Node("root") { LocalPosition = new Vector3(1, 2, 3), Layer = 4 };
        var child = new Node("child", root) { Active = false };
        var gadget = root.Add(new RoundGadget { Wide = 7, Target = child, Spins = true, Numbers = [1, 2], Clicked = () => { } });
        var other = child.Add(new Gadget { Target = outside, Friends = [gadget, null], Enabled = false });

        var copy = root.Clone();
        // Changed after cloning: the copy must still hold 1, so it needs an array of its own.
        gadget.Numbers[0] = 9;

        var copied = copy.Get<RoundGadget>()!;
        var copiedOther = copy.Children[0].Get<Gadget>()!;
        Assert.Equal((new Vector3(1, 2, 3), 4, true), (copy.LocalPosition, copy.Layer, copy.ActiveInTree));
        Assert.Equal((7, true, 1f, null), (copied.Wide, copied.Spins, copied.Numbers[0], copied.Clicked));
        // The copy's OnCreated already saw the copied child, so references must be set before it
        // runs.
        Assert.Same(copy.Children[0], copied.TargetWhenCreated);
        // A target outside the cloned subtree stays the same node.
        Assert.Same(outside, copiedOther.Target);
        Assert.Equal([copied, null], copiedOther.Friends);
        Assert.False(copiedOther.Enabled);
        Assert.False(copy.Children[0].Active);
        Assert.Equal(2, World.TopNodes.Count(node => node.Name == "root"));
        Assert.NotSame(other, copiedOther);
    }

    [Fact]
    public void Templates_stay_inactive_until_they_are_copied()
    {
        var template = Node.NewTemplate("template");
        var gadget = template.Add<Gadget>();
        // Switching a template off and on must not run OnCreated.
        template.Active = false;
        template.Active = true;

        Assert.Null(gadget.TextWhenCreated);
        Assert.NotNull(template.Clone().Get<Gadget>()!.TextWhenCreated);
        Assert.DoesNotContain(template, World.TopNodes);
    }
}
