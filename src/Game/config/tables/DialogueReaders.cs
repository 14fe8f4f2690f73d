namespace game.ui.uidata.etc;

public sealed class DialogueTriggerInfoReader : DataReader<DialogueTriggerInfoReader, DialogueTriggerInfo>;

public sealed class DialogueFuncInfoReader : DataReader<DialogueFuncInfoReader, DialogueFuncInfo>;

public sealed class DialogueSkillInfoReader : DataReader<DialogueSkillInfoReader, DialogueSkillInfo>;

public sealed class DialogueOperationInfoReader : DataReader<DialogueOperationInfoReader, DialogueOperationInfo>;

public sealed class BlackSmithUnlockInfoReader : DataReader<BlackSmithUnlockInfoReader, BlackSmithUnlockInfo>;

public sealed class MerchantLinkInfoReader : DataReader<MerchantLinkInfoReader, MerchantLinkInfo>;
