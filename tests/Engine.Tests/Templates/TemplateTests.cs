/*
 * Builds templates from texts held in memory and checks the nodes that come out and the messages
 * for faulty input. Open stores a text as UI/Sample, builds it and clones the result, since a
 * template's components are created only in a copy. Templates to be included must be in _files
 * before Open is called. Faults in a text arrive in _faults through the Faulty event, while parts
 * that Need cannot find show up in Errors.
 */
using System.Numerics;
using Engine.Templates;

namespace Engine.Tests.Templates;

public sealed class TemplateTests : WorldTest
{
    private readonly Dictionary<string, string> _files = new(StringComparer.OrdinalIgnoreCase);
    private readonly List<string> _faults = [];
    private readonly TemplateLibrary _library;

    public TemplateTests()
    {
        _library = new TemplateLibrary(path => _files.GetValueOrDefault(path), _ => null);
        _library.Faulty += _faults.Add;
    }

    private Node Open(string text)
    {
        _files["UI/Sample"] = text;
        return _library.Build("UI/Sample")!.Clone();
    }

    [Fact]
    public void Fields_of_every_kind_are_read()
    {
        // The entry named . describes the root itself, and a line that starts with | continues the
        // one before. Paths start at the node that has the gadget, and may name nodes that come
        // later in the text.
        var root = Open("""
            # a sample
            .: gadget "in \"quotes\"\nand more" width=5 shape=round offset=1,2.5 numbers=[1 2.5] words=[a "b c"]
              | target=Box/Inner friends=[Box . Box/Inner]
            Box: at=1,2 angles=0,90 scale=2 tag=box off gadget target=../Other enabled=false
              Inner: layer=UI roundgadget spins=true
            Other
            """);

        var gadget = root.Get<Gadget>()!;
        var box = root.Find("Box")!;
        Assert.Empty(_faults);
        Assert.Equal("in \"quotes\"\nand more", gadget.TextWhenCreated);
        Assert.Equal((5, Shape.Round, new Vector3(1, 2.5f, 0)), (gadget.Wide, gadget.Shape, gadget.Offset));
        Assert.Equal([1f, 2.5f], gadget.Numbers);
        Assert.Equal(["a", "b c"], gadget.Words);
        Assert.Same(root.Find("Box/Inner"), gadget.TargetWhenCreated);
        // Inner holds a RoundGadget, which fits among the friends because it derives from Gadget.
        Assert.Equal([box.Get<Gadget>(), gadget, root.Find<RoundGadget>("Box/Inner")], gadget.Friends);
        Assert.Equal((new Vector3(1, 2, 0), new Vector3(0, 90, 0), new Vector3(2), "box", false), (box.LocalPosition, box.LocalAngles, box.LocalScale, box.Tag, box.Active));
        Assert.Same(root.Find("Other"), box.Get<Gadget>()!.Target);
        Assert.False(box.Get<Gadget>()!.Enabled);
        Assert.Equal(Layers.Widgets, root.Find("Box/Inner")!.Layer);
    }

    [Fact]
    public void Repeats_and_includes_expand_into_nodes()
    {
        _files["UI/Parts/Slot"] = """
            params icon=none width=10
            .: gadget "{icon}" width={width}
            Rim/Edge: gadget friends=[. Rim/Edge]
            """;
        _files["UI/Sample/Own"] = "Inside: gadget \"{0} stays {gold}\"";
        _files["UI/Parts/Constants"] = "params gold=#ffcc00";

        // In a nested repeat, {0} is the index of the inner one and {1} that of the one around it,
        // so Item (2) in Row (1) gets icon12. The later line for that path changes the existing
        // node: its width becomes 99 and its text stays. Both col nodes have the same name because
        // it contains no {0}.
        var root = Open("""
            Grid/Row ({0}) x2: step=0,-60
              Item ({0}) x3: @Slot icon=icon{1}{0} at=5
            Grid/Row (1)/Item (2): gadget width=99
              Rim: off
            {0} x[Idle Dead]
            col x100..101
            Own: @Own
            """);

        Assert.Empty(_faults);
        Assert.Equal(["Grid", "Idle", "Dead", "col", "col", "Own"], root.Children.Select(child => child.Name));
        // The step is multiplied by the index, so row 1 lies at 1 * -60.
        Assert.Equal(-60, root.Find("Grid/Row (1)")!.LocalPosition.Y);
        Assert.Equal(("icon12", 99), (root.Find<Gadget>("Grid/Row (1)/Item (2)")!.Text, root.Find<Gadget>("Grid/Row (1)/Item (2)")!.Wide));
        Assert.Equal(10, root.Find<Gadget>("Grid/Row (0)/Item (2)")!.Wide);
        Assert.Equal(5, root.Find("Grid/Row (0)/Item (2)")!.LocalPosition.X);
        Assert.False(root.Find("Grid/Row (1)/Item (2)/Rim")!.Active);
        // Own is not repeated, so {0} has no value and stays as written, while gold comes from the
        // Constants template.
        Assert.Equal("{0} stays #ffcc00", root.Find<Gadget>("Own/Inside")!.Text);
        var edge = root.Find<Gadget>("Grid/Row (0)/Item (0)/Rim/Edge")!;
        // The dot is the node that has the gadget, and Rim/Edge is found from the top of the
        // included Slot, so both lead to the same gadget.
        Assert.Equal([edge, edge], edge.Friends);
    }

    [Theory]
    [InlineData("A: nothing width=1", "UI/Sample:1: there is no component nothing")]
    [InlineData("\nA: gadget height=1", "UI/Sample:2: gadget has no field height; it has text, width, shape, offset, numbers, words, target, friends")]
    [InlineData("A: gadget width=wide", "UI/Sample:1: \"wide\" is no value for width, which takes a number")]
    [InlineData("A: gadget target=B", "UI/Sample:1: target needs a Node at \"B\", and there is none")]
    [InlineData("A: @Missing", "UI/Sample:1: there is no template Missing to include")]
    [InlineData("A: @UI/Sample", "UI/Sample:1: UI/Sample includes itself")]
    public void Errors_are_reported_with_their_line_and_the_rest_is_built(string text, string fault)
    {
        // B1 must be built despite the fault before it. It does not serve as the missing target B,
        // since names must match in full.
        var root = Open(text + "\nB1");

        Assert.Equal([fault], _faults);
        Assert.NotNull(root.Find("B1"));
        Errors.Clear();
    }

    /// <summary>
    /// A conflict marker ends the reading with an exception, unlike the faults above, which are
    /// reported while the rest is built.
    /// </summary>
    [Fact]
    public void Merge_markers_are_refused() => Assert.Equal(
        "UI/Sample:2: unresolved merge conflict",
        Assert.Throws<TemplateException>(() => TemplateSyntax.Read("UI/Sample", "A\n<<<<<<< HEAD\nB")).Message);

    [Fact]
    public void A_missing_node_is_reported_once_and_replaced_by_a_placeholder()
    {
        var root = Open("Box/Inner: gadget");
        Bind(root);
        // Asks for the same parts again, which must add no further errors.
        Bind(root);

        Assert.Equal(["UI/Sample: no Node at \"Box/Lid\"", "UI/Sample: no RoundGadget at \"Box/Inner\""], Errors.Select(error => error.Trim()));
        // During lists missing parts even if they were reported before, and lists the RoundGadget
        // once although Bind asks for it twice.
        Assert.Equal(
            [new MissingPart("UI/Sample", "Box/Lid", "Node"), new MissingPart("UI/Sample", "Box/Inner", "RoundGadget")],
            MissingParts.During(() => Bind(root)));
        Errors.Clear();

        static void Bind(Node root)
        {
            var box = root.Need("Box");
            // Lid does not exist, but its placeholder answers further calls and accepts changes.
            // Knob below it is not reported as well.
            box.Need("Lid").Need<Gadget>("Knob").Node.Active = false;
            box.Need<RoundGadget>("Inner").Wide = 3;
            Assert.True(box.Need<Gadget>("Inner").IsAlive());
            // Inner has a plain Gadget, which is no RoundGadget, so Need returns a placeholder
            // that does not count as alive.
            Assert.False(box.Need<RoundGadget>("Inner").IsAlive());
        }
    }
}
