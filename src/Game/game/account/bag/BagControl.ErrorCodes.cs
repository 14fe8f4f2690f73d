public static partial class ProtoC
{
    public partial class BagControl
    {
        /// <summary>The result of placing an item or equipping a bag.</summary>
        public enum BagErrorCode
        {
            OK,
            /// <summary>
            /// Also a success: the item went wholly onto existing stacks and took no position of
            /// its own. Callers must accept it beside OK.
            /// </summary>
            PileOK,
            ErrorFullBag,
            ErrorInvalidItem,
            ErrorInvalidBagSlot,
            ErrorInvalidDstBagIndex,
            ErrorFullBagSlots,
            ErrorSpaceNotEnough,
            /// <summary>
            /// Ends the search in putItemIntoBagEx, unlike ErrorFullBag, because the limit spans
            /// all bags.
            /// </summary>
            ErrorOverCarryCount,
            /// <summary>
            /// An item lies at a position that the new bag wouldn't have.
            /// </summary>
            ErrorCheckNewBag,
            ErrorUnknown,
        }

        /// <summary>Whether an item can be used, or why not.</summary>
        public enum UseItemErrorCode
        {
            OK,
            /// <summary>
            /// What findItem returns for an item that isn't cooling down; it doesn't return OK.
            /// </summary>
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
