/*
 * Covers the JSON syntax checker and the two object forms of JsonUtils. The plain form, dumpObject
 * and parseObject, writes bare field values and fills an existing object. The typed form,
 * dumpObjectToJson and loadObject, wraps objects in their class names so that the right class can
 * be created on loading. The private classes at the end are the data for both.
 */
using System.Text.Json.Nodes;
using brav.utils;
using Engine.Graphics;
using lumo.math;

namespace Game.Tests.core;

public class JsonTests
{
    /// <summary>
    /// The root must be an object or array, so a bare 1 or "a" fails. A raw tab is accepted between
    /// tokens but is an error inside a string.
    /// </summary>
    [Theory]
    [InlineData("{}", true)]
    [InlineData("[]", true)]
    [InlineData("[1e5, true, null, \"中\"]", true)]
    [InlineData("[1,\t2]", true)]
    [InlineData("", false)]
    [InlineData("  ", false)]
    [InlineData("1", false)]
    [InlineData("\"a\"", false)]
    [InlineData("{\"a\" 1}", false)]
    [InlineData("[1,]", false)]
    [InlineData("{}}", false)]
    [InlineData("[\"\t\"]", false)]
    [InlineData("http://host/path", false)]
    public void Only_complete_objects_and_arrays_are_valid(string text, bool passes)
    {
        var checker = new JsonChecker();
        checker.Check(text);
        Assert.Equal(!passes, checker.hasError);
    }

    /// <summary>
    /// A depth of n leaves room for n - 1 levels: 2 takes [] but not [[]], and 1 refuses even [].
    /// </summary>
    [Theory]
    [InlineData("[]", 2, true)]
    [InlineData("[[]]", 2, false)]
    [InlineData("[]", 1, false)]
    public void Nesting_can_be_limited(string text, int depth, bool passes)
    {
        var checker = new JsonChecker(depth);
        checker.Check(text);
        Assert.Equal(!passes, checker.hasError);
    }

    [Fact]
    public void The_plain_form_keeps_fields_that_are_missing_from_the_JSON()
    {
        var written = new JsonObject();
        JsonUtils.dumpObject(new Settings { level = 3, name = "a", inner = new Inner { id = 7 }, inners = [new Inner { id = 8 }], empty = [] }, written);
        // The empty list is written as null, so this form does not tell an empty list from a
        // missing one.
        Assert.Equal("""{"level":3,"rate":0.5,"fog":true,"name":"a","inner":{"id":7},"inners":[{"id":8}],"empty":null}""", written.ToJsonString());

        var read = new Settings { level = 1, rate = 2, empty = [1] };
        // Fractions are cut off for whole-number fields: 4.7 becomes 4 and 2.5 becomes 2. The
        // unknown member "other" is ignored, and rate keeps its 2 because the text lacks it. Item
        // 1 of empty is 2, so parsed items replace the old [1] instead of following it.
        JsonUtils.parseObject(read, (JsonObject)JsonNode.Parse("""{"level":4.7,"other":1,"inners":[{"id":9},null],"empty":[1,2.5],"fog":false}""")!);
        Assert.Equal((4, 2f, false, 9, 2), (read.level, read.rate, read.fog, read.inners![0].id, read.empty![1]));
        Assert.Null(read.inners[1]);
    }

    [Fact]
    public void The_typed_form_round_trips_exactly()
    {
        // The raw value lies so close to the lower limit of long that a detour through double
        // would lose its last digits. The Derived item sits in a list of Inner, so its class has
        // to come from the text.
        var source = new Typed
        {
            kind = DayOfWeek.Friday,
            flag = true,
            count = -1,
            small = 200,
            raw = VInt.FromRaw(long.MinValue + 5),
            place = new VInt3 { x = VInt.Pi, z = VInt.One },
            tint = new Color(0.1f, 0.2f, 0.3f, 0.4f),
            inner = new Inner { id = 7 },
            numbers = [1, 2],
            inners = [new Derived { id = 8, more = 9 }],
        };
        var written = new JsonObject();
        JsonUtils.dumpObjectToJson(typeof(Typed).FullName!, source, written);
        var read = JsonUtils.loadObject<Typed>(written.ToJsonString());

        Assert.Equal((source.kind, source.flag, source.count, source.small, source.raw), (read.kind, read.flag, read.count, read.small, read.raw));
        Assert.Equal((source.place, source.tint, 7), (read.place, read.tint, read.inner!.id));
        Assert.Equal([1, 2], read.numbers);
        Assert.Equal(9, Assert.IsType<Derived>(read.inners![0]).more);
        // This form writes a bool as the string "True", not as a JSON literal.
        Assert.Contains("\"flag\":\"True\"", written.ToJsonString());
    }

    [Theory]
    [InlineData("""{"id":"1"}""", false)]
    [InlineData("""{}""", true)]
    [InlineData("""{"id":"1","more":"2"}""", true)]
    public void Members_that_do_not_match_the_fields_are_reported(string members, bool reported)
    {
        var error = false;
        // Both a missing field and an unknown member set the flag, yet an object is returned
        // anyway. The flag is passed by reference and starts as false.
        var read = JsonUtils.loadObjectFromJson(typeof(Inner).FullName!, typeof(Inner), JsonNode.Parse(members), ref error);
        Assert.IsType<Inner>(read);
        Assert.Equal(reported, error);
    }

    [Fact]
    public void A_class_that_does_not_fit_its_field_is_refused()
    {
        // CommandModule is named as the class of a field that holds an Inner, so loading must
        // throw instead of creating it.
        var text = "{\"" + typeof(Typed).FullName + "\":{\"inner\":{\"brav.core.CommandModule\":{}}}}";
        Assert.Throws<InvalidDataException>(() => JsonUtils.loadObject<Typed>(text));
    }

    private sealed class Settings
    {
        public int level;
        public float rate = 0.5f;
        public bool fog = true;
        public string? name;
        public Inner? inner;
        public List<Inner>? inners;
        public List<int>? empty;
    }

    private class Inner
    {
        public int id;
    }

    private sealed class Derived : Inner
    {
        public int more;
    }

    private sealed class Typed
    {
        public DayOfWeek kind;
        public bool flag;
        public int count;
        public byte small;
        public VInt raw;
        public VInt3 place;
        public Color tint;
        public Inner? inner;
        /// <summary>
        /// Stays null, so the round trip also covers an object field without a value.
        /// </summary>
        public Inner? none = null;
        public List<int>? numbers;
        public List<Inner>? inners;
    }
}
