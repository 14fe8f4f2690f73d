public static partial class ProtoC
{
    // Texts for logs and the debug console.
    public partial class TaoismCompassControl
    {
        /// <summary>One letter for each gem of a mask, up to the first empty cell.</summary>
        public static string toGemString(int mask)
        {
            var letters = "";
            for (; (mask & GEM_MASK) != 0; mask >>>= GEM_BITS)
                letters += (GEM_TYPE)(mask & GEM_MASK) switch
                {
                    GEM_TYPE.GT_YELLOW => '黄',
                    GEM_TYPE.GT_RED => '红',
                    GEM_TYPE.GT_BLUE => '蓝',
                    _ => '黑',
                };
            return letters == "" ? "无" : letters;
        }

        public override string ToString() => string.Join(' ',
            Enumerable.Range(0, POS_CNT).Select(pos => $"{(ABILITY_TYPE)pos}:{toGemString(getAbilityMask_outer(pos))}"));

        /// <summary>Returns line 1 to 6 of a drawing of the rings.</summary>
        public string toString(int line)
        {
            if (line is < 1 or > 2 * OUTER_LAYER)
                return "";
            var (layer, leftPos, rightPos) = line <= OUTER_LAYER ? (OUTER_LAYER + 1 - line, 0, 1) : (line - OUTER_LAYER, 3, 2);
            var (left, right) = (toGemString(getGem(layer, leftPos)), toGemString(getGem(layer, rightPos)));
            return layer switch
            {
                OUTER_LAYER => $"{left}\t\t\t\t\t{right}",
                MIDDLE_LAYER => $"\t{left}\t\t\t{right}\t\t",
                _ => $"\t\t{left}\t{right}\t\t\t",
            };
        }
    }
}
