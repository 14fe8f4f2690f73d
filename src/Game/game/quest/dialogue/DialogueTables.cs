public static partial class ProtoC
{
    [Record]
    public partial class DialogueTriggerInfo
    {
        [RowOf<UnitInfo>] public uint id;
        /// <summary>
        /// Leads from the unit to a list of operations, of which one is chosen by its conditions.
        /// </summary>
        [RowOf<DialogueOperationInfo>] public uint operationID;
    }

    [Record]
    public partial class DialogueOperationInfo
    {
        public uint id;
        public List<DialogueOperation> details; // the first whose conditions hold is executed
    }

    [Record]
    public partial class DialogueInfo
    {
        public uint id;
        [RowOf<DialogueFuncInfo>] public uint funcID; // the menu that follows
        public List<DialogueDetailInfo> details;
    }

    [Record]
    public partial class DialogueDetailInfo
    {
        public LangText speaker;
        public List<LangText> contents;
    }

    [Record]
    public partial class DialogueFuncInfo
    {
        public uint id;
        [NamedBy<DIALOGUE_MENU_TYPE>] public byte menuType;
        public List<DialogueFunc> funcList;
    }

    [Record]
    public partial class DialogueFunc
    {
        public uint id;
        public LangText text; // empty: taken at once, without being shown
        [SpriteName] public string icon;
        public uint color;
        /// <summary>
        /// The details of that row are tried in order, so one choice can have different effects
        /// depending on the conditions.
        /// </summary>
        [RowOf<DialogueOperationInfo>] public uint operationID;
    }

    [Record]
    public partial class DialogueSkillInfo
    {
        /// <summary>
        /// The id that UseCombine.dialogueSkillID refers to.
        /// </summary>
        public int id;
        public string skillcombinePath;
    }

    /// <summary>
    /// Numbered from 0 by order and held as a byte in DialogueFuncInfo.menuType. A new kind belongs
    /// just before DMT_COUNT, so that 1 stays DMT_NORMAL and 2 stays DMT_HORIZONTAL.
    /// </summary>
    public enum DIALOGUE_MENU_TYPE : byte
    {
        DMT_NONE,
        DMT_NORMAL,
        DMT_HORIZONTAL,
        DMT_COUNT,
    }
}
