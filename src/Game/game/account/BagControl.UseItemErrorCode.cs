public static partial class ProtoC
{
    public partial class BagControl
    {
        /// <summary>Whether an item can be used, or why not.</summary>
        public enum UseItemErrorCode
        {
            OK,
            IsReady,
            ErrorNoBag,
            ErrorNoItem,
            ErrorItemType,
            ErrorNoItemInfo,
            ErrorCoolDown,
            ErrorStatus,
            ErrorForbid,
            ErrorLobbyOnly,
            ErrorNoEnoughSlots,
            ErrorLimitDifficulty,
            ErrorFashionLimit,
            ErrorFloor,
            ErrorHasFashion,
            ErrorStartFloorOnly,
            ErrorTeamTreasure,
            ErrorInLobby,
            ErrorPlayModeLimit,
            ErrorNoCount,
        }
    }
}
