public static partial class ProtoC
{
    public partial class SkillParamInfo
    {
        /// <summary>Returns an item of one of the lists, or 0 if the list or the item is missing.</summary>
        public int getValue(int list, int index) =>
            list < paramList?.Count && paramList[list].paramListItems is { } items && (uint)index < (uint)items.Count ? items[index] : 0;
    }
}
