/*
 * Keeps named tags on a unit, each with a number of layers and a last active frame. addTag creates
 * or revives a tag, triggerTag spends its layers, and isActive compares its deadline with the
 * battle's current frame. An expired or spent tag stays in tagList and is reused under its name
 * until clearTags returns it to the pool.
 */
using System.Globalization;

public static partial class ProtoC
{
    public partial class AttributeControl
    {
        private const int FOREVER = -1;

        /// <summary>Adds a tag, or another layer of it up to its maximum.</summary>
        /// <param name="duration">In frames; -1 for no end.</param>
        public bool addTag(string name, int duration)
        {
            Battle battle = getOwner().getBattle();
            UnitTag? tag = _findTag(name);
            if (tag == null)
            {
                tag = ClassObjectPool<UnitTag>.getInstance().get();
                tag.reset(name);
                // reset gives one layer. Zero makes the new tag inactive, so the step below starts
                // it at 1 instead of adding a second.
                tag.layer = 0;
                tag.expireFrame = 0;
                tagList.Add(tag);
            }
            else if (tag.isActive(battle) && tag.layer == tag.maxLayer)
            {
                // At the maximum nothing changes, so the deadline isn't extended either.
                return false;
            }

            tag.layer = tag.isActive(battle) ? tag.layer + 1 : 1;
            // A shorter duration doesn't cut a later deadline: at frame 100, adding 30 to a tag
            // that ends at 160 keeps 160.
            tag.expireFrame = duration == FOREVER
                ? FOREVER
                : Math.Max(duration + (int)battle.frame.currentFrame, tag.expireFrame);
            return true;
        }

        public UnitTag? findTag(string name) => _findTag(name) is { } tag && tag.isActive(getOwner().getBattle()) ? tag : null;

        /// <summary>Finds a tag, even one without layers.</summary>
        public UnitTag? _findTag(string name)
        {
            for (var i = 0; i < tagList.Count; i++)
                if (tagList[i]!.name == name)
                    return tagList[i];
            return null;
        }

        /// <summary>Uses up layers of a tag.</summary>
        public bool triggerTag(string name, int layer)
        {
            if (findTag(name) is not { } tag)
                return false;
            // Asking for more layers than are left still succeeds: 2 minus 3 gives 0, which makes
            // the tag inactive.
            tag.layer = Math.Min(Math.Max(tag.layer - layer, 0), tag.maxLayer);
            return true;
        }

        public string getTagString()
        {
            Battle battle = getOwner().getBattle();
            List<string> active = [];
            for (var i = 0; i < tagList.Count; i++)
                if (tagList[i]!.isActive(battle))
                    active.Add(tagList[i]!.ToString());
            return "tags:" + string.Join(',', active);
        }

        private void clearTags()
        {
            for (var i = 0; i < tagList.Count; i++)
                ClassObjectPool<UnitTag>.getInstance().release(tagList[i]!);
            tagList.Clear();
        }

        /// <summary>The maximum layers aren't saved, so they are parsed from the names again.</summary>
        private void restoreTags()
        {
            for (var i = 0; i < tagList.Count; i++)
                tagList[i]!.updateMaxLayer();
        }
    }

    public partial class UnitTag
    {
        [NotOnWire] public int maxLayer;

        public void reset(string name)
        {
            this.name = name;
            layer = 1;
            updateMaxLayer();
        }

        /// <summary>Parses the maximum layers: the number after the first dash in the name.</summary>
        public void updateMaxLayer()
        {
            // Without a dash IndexOf gives -1, so the slice is the whole name and the maximum is
            // 1.
            ReadOnlySpan<char> rest = name.AsSpan(name.IndexOf('-') + 1);
            if (rest.Length == name.Length)
            {
                maxLayer = 1;
                return;
            }
            int end = rest.IndexOf('-');
            // "fury-3-x" gives 3; "fury-" and "fury-x" give 1, because no number can be parsed.
            maxLayer = int.TryParse(end < 0 ? rest : rest[..end], CultureInfo.InvariantCulture, out int number) ? number : 1;
        }

        /// <summary>
        /// The deadline frame itself still counts: 30 frames added at frame 100 last through frame
        /// 130.
        /// </summary>
        public bool isActive(Battle battle) => layer != 0 && (expireFrame == -1 || battle.frame.currentFrame <= expireFrame);

        public override string ToString() => xstring.get().format("{0}*{1} deadline:L{2}", name, layer, expireFrame);
    }
}
