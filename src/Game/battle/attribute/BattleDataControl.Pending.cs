public static partial class ProtoC
{
    public partial class BattleDataControl
    {
        /// <param name="isAdd">Adds to the value; else replaces it.</param>
        [Pending]
        public void updateData(SUMMATION_DETAIL_TYPE type, int value, bool isAdd) { }
    }
}
