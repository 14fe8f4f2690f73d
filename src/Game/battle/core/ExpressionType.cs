public static partial class ProtoC
{
    public partial class BattleUnit
    {
        /// <summary>What shows above a unit: its chat, a picture, a bubble or a preset phrase.</summary>
        public enum ExpressionType : byte
        {
            BET_CHAT,
            BET_PICTURE,
            BET_BUBBLE,
            BET_CONVENIENT,
            BET_COUNT,
        }
    }
}
