/*
 * Keeps the Chinese texts of the bag and equipment screens as static fields, each filled by one
 * StringTable.getText call when the class is initialised and readonly from then on. The
 * initialisers run in the order they are written, and no field reads another, so entries can be
 * moved freely. The part of a name before the underscore groups texts that belong together. Some
 * texts hold numbered places such as {0}, which the code that shows them has to fill. Several
 * wordings stand under more than one field, so a change to one must be repeated in its twins if
 * they are to stay alike.
 */
namespace game.ui.uidata.bag;

/// <summary>The texts of the bag screen, its details and the equipment operations.</summary>
public static class BagStringTable
{
    /// <summary>
    /// Same wording as InheritEquipUIDetail_NotEquip; the two are separate fields and have to be
    /// edited together to stay alike.
    /// </summary>
    public static readonly LangText BagUIData_NotEquip = StringTable.getText("这不是装备");
    /// <summary>
    /// Same wording as InheritEquipUIDetail_NotBind.
    /// </summary>
    public static readonly LangText BagUIData_NoBind = StringTable.getText("这装备未绑定");
    /// <summary>
    /// The text says that the equipment has not been purified yet, so it suits refusing an
    /// operation and not naming a curse.
    /// </summary>
    public static readonly LangText BagUIData_Curse = StringTable.getText("这装备未净化");
    public static readonly LangText BagUIData_NoAffix = StringTable.getText("该装备没有词缀");
    public static readonly LangText BagUIData_EquipLocked = StringTable.getText("装备已锁定");
    public static readonly LangText BagUIData_InTheGuidanceCanNotReplaceSkill = StringTable.getText("正在引导阶段无法主动替换技能");
    public static readonly LangText BagUIData_CanNotDiscardMagicBottle = StringTable.getText("魔瓶无法丢弃");
    public static readonly LangText BagUIData_CanNotDiscardItem = StringTable.getText("该道具无法丢弃");
    public static readonly LangText BagUIData_CanNotDiscardFashionItem = StringTable.getText("时装道具无法丢弃");
    /// <summary>
    /// The quality threshold, dark gold and above, is written into the words. ReAffix_QualityLimit
    /// and ReplaceEquipUIDetail_CanNotHighQualityWashingMaterial name the same threshold, so a
    /// changed rule touches all three.
    /// </summary>
    public static readonly LangText BagUIData_CanNotDiscardHighQuality = StringTable.getText("暗金及以上品质无法丢弃");
    public static readonly LangText BagUIData_CanNotSellMagicBottle = StringTable.getText("魔瓶无法出售");
    public static readonly LangText BagUIData_CanNotSellItem = StringTable.getText("该道具无法出售");
    public static readonly LangText BagUIData_CanNotSellGift = StringTable.getText("礼包无法出售");
    public static readonly LangText BagUIData_NewPlayerGuidanceStageCanNotDiscard = StringTable.getText("新手引导阶段无法丢弃");
    public static readonly LangText BagUIData_ConfirmDiscardBindItem = StringTable.getText("确认丢弃绑定道具");
    public static readonly LangText BagUIData_ConfirmDiscardBindEquip = StringTable.getText("确认丢弃绑定装备");
    public static readonly LangText BagUIData_SelectEquipMentOnly = StringTable.getText("仅可选择装备");
    public static readonly LangText BagUIData_BuyBackpackSuccess = StringTable.getText("购买背包成功");
    public static readonly LangText BagUIData_GoldNotMeetBuyBackPackFail = StringTable.getText("金币不足，购买背包失败");
    public static readonly LangText BagUIData_BackPackUp = StringTable.getText("背包整理完毕");
    public static readonly LangText BagUIData_UseFashionItemSuccess = StringTable.getText("使用时装道具成功");
    /// <summary>
    /// {0} takes the failure code at the very end: with 5 the text ends in "code :5".
    /// </summary>
    public static readonly LangText BagUIData_UseFashionItemFail = StringTable.getText("使用时装道具失败,code :{0}");

    public static readonly LangText BagItem_NewPlayerGuidanceStageNotMoveItem = StringTable.getText("新手引导阶段无法移动道具位置");
    public static readonly LangText BagItem_NewPlayerGuidanceStageNotDownEquip = StringTable.getText("新手引导阶段无法脱装备");

    /// <summary>
    /// Starts with two spaces, which keep it apart from a text it is appended to. The bracketed
    /// marks stand around the words as an opening and closing pair, so both have to be kept when
    /// the words change.
    /// </summary>
    public static readonly LangText BagUIUtils_HasReachedLimit = StringTable.getText("  [999999](已达上限)[-]");
    /// <summary>
    /// {0} follows a space and takes the detail of the unmet condition.
    /// </summary>
    public static readonly LangText BagUIUtils_ConditionsNotMeet = StringTable.getText("条件不足 {0}");
    /// <summary>
    /// This text and the two drop pack texts below report a count that is not 1. They differ in
    /// what was counted: the reward details, the drop pack entries, or the reward details of a drop
    /// pack. {0} takes the detail after the comma.
    /// </summary>
    public static readonly LangText BagUIUtils_RewardNotMeet = StringTable.getText("奖励明细数量不为1 , {0}");
    public static readonly LangText BagUIUtils_DropPackNotMeet = StringTable.getText("掉落包信息数量不为1 , {0}");
    public static readonly LangText BagUIUtils_DropPackRewardNotMeet = StringTable.getText("掉落包奖励明细数量不为1 , {0}");
    public static readonly LangText BagUIUtils_HuntKnifeMax = StringTable.getText("猎人小刀已达持有上限");
    public static readonly LangText BagUIUtils_FashionOwned = StringTable.getText("已拥有");

    /// <summary>
    /// Ends in a full-width colon, so it is a label that needs a value after it.
    /// </summary>
    public static readonly LangText ForgeEquip_SingleDefeat = StringTable.getText("单人击败：");
    public static readonly LangText ForgeEquip_Forge = StringTable.getText("打造");
    public static readonly LangText ForgeEquip_ForgeSuccess = StringTable.getText("打造成功");
    public static readonly LangText ForgeEquip_ForgeFail = StringTable.getText("打造失败");
    public static readonly LangText ForgeEquip_SelectDrawing = StringTable.getText("请选择需要制作的图纸");
    /// <summary>
    /// ImproveAttr_NotEnough, IntensifyEquipUIDetail_NotEnough and PurifyEquip_Not_Enough carry the
    /// same words, one field for each operation.
    /// </summary>
    public static readonly LangText ForgeEquip_ItemNotMeet = StringTable.getText("材料不足");
    public static readonly LangText ForgeEquip_LevelNotMeet = StringTable.getText("等级不足");
    public static readonly LangText ForgeEquip_ConditionsBOSSNoKill = StringTable.getText("条件BOSS未击杀");
    public static readonly LangText ForgeEquip_MoneyNotMeet = StringTable.getText("货币不足");
    public static readonly LangText ForgeEquip_MerchantError = StringTable.getText("商人不存在");

    /// <summary>
    /// The 10% is part of the words and not a placeholder, so the text does not follow a change of
    /// the bonus in the game data.
    /// </summary>
    public static readonly LangText ImproveAttr_AttentionFlashBonus = StringTable.getText("注意：闪光装备的上限会额外提高10%");
    public static readonly LangText ImproveAttr_MaxAttr = StringTable.getText("属性达到上限，无法洗练");
    public static readonly LangText ImproveAttr_NoMainAttr = StringTable.getText("没有可以精炼的属性");
    public static readonly LangText ImproveAttr_Confirm = StringTable.getText("确认是否精炼");
    /// <summary>
    /// Separate from ImproveAttr_Error below: this one says that refining failed, the other that
    /// something abnormal happened during it.
    /// </summary>
    public static readonly LangText ImproveAttr_Failure = StringTable.getText("精炼失败");
    public static readonly LangText ImproveAttr_Error = StringTable.getText("精炼异常");
    public static readonly LangText ImproveAttr_PutTargetEquip = StringTable.getText("请放入需要精炼的装备");
    public static readonly LangText ImproveAttr_NotEnough = StringTable.getText("材料不足");

    /// <summary>
    /// A heading with its own full-width colon; a text placed after it needs no further separator.
    /// </summary>
    public static readonly LangText InheritEquipUIDetail_AttentionHead = StringTable.getText("注意：");
    /// <summary>
    /// The plus sign is already in the text, so {0} takes the bare number: 3 gives "+3", while "+3"
    /// would give "++3".
    /// </summary>
    public static readonly LangText InheritEquipUIDetail_AttentionLimit = StringTable.getText("继承后道具词缀等级为 +{0}");
    public static readonly LangText InheritEquipUIDetail_AttentionMaterialLow = StringTable.getText("材料装备词缀等级不足");
    /// <summary>
    /// The bound in {0} is exclusive. With 5 the wording admits 4 and rules out 5.
    /// </summary>
    public static readonly LangText InheritEquipUIDetail_AttentionTargetEquipLimitExp = StringTable.getText("被继承装备需低于{0}");
    public static readonly LangText InheritEquipUIDetail_Confirm = StringTable.getText("确认是否熔炼");
    /// <summary>
    /// Warns of the price of inheriting: the material equipment drops to +0, which is fixed in the
    /// words whatever level it had.
    /// </summary>
    public static readonly LangText InheritEquipUIDetail_ConfirmAttention = StringTable.getText("材料装备词缀等级将降为+0");
    public static readonly LangText InheritEquipUIDetail_PutMaterialEquip = StringTable.getText("请放入需要材料装备");
    public static readonly LangText InheritEquipUIDetail_PutTargetEquip = StringTable.getText("请放入需要被继承装备");
    public static readonly LangText InheritEquipUIDetail_NoIntensify = StringTable.getText("该装备未强化");
    public static readonly LangText InheritEquipUIDetail_NotEquip = StringTable.getText("这不是装备");
    public static readonly LangText InheritEquipUIDetail_NotBind = StringTable.getText("这装备未绑定");
    /// <summary>
    /// Same wording as ReplaceEquipUIDetail_PutOtherEquip.
    /// </summary>
    public static readonly LangText InheritEquipUIDetail_PutOtherEquip = StringTable.getText("请先放入其他装备");
    public static readonly LangText InheritEquipUIDetail_Success = StringTable.getText("继承成功");
    public static readonly LangText InheritEquipUIDetail_Failure = StringTable.getText("继承失败");
    public static readonly LangText InheritEquipUIDetail_Commit = StringTable.getText("继承");

    public static readonly LangText IntensifyEquipUIDetail_PutTargetEquip = StringTable.getText("请放入需要强化的装备");
    public static readonly LangText IntensifyEquipUIDetail_NotEnough = StringTable.getText("材料不足");

    /// <summary>
    /// The spaces on both sides are part of the text. It joins two other pieces, which would run
    /// together if it were trimmed.
    /// </summary>
    public static readonly LangText NormalBagUIDetail_Attain = StringTable.getText(" 达到 ");

    /// <summary>
    /// A statement without a question; the question whether to go on is the separate text below.
    /// </summary>
    public static readonly LangText RecoveryShopUIDetail_SaleHighQualityEquip = StringTable.getText("本次出售含有稀有装备");
    public static readonly LangText RecoveryShopUIDetail_ConfirmContinueSale = StringTable.getText("是否继续出售");
    public static readonly LangText RecoveryShopUIDetail_ConfirmTakeOffEquip = StringTable.getText("是否脱下装备");
    /// <summary>
    /// Holds the statement and the question in one text, unlike the pair above, so it needs no
    /// second line to be a complete prompt.
    /// </summary>
    public static readonly LangText RecoveryShopUIDetail_EquipHasNotActivatedHandBook = StringTable.getText("该装备还未激活图鉴，确认出售？");
    public static readonly LangText RecoveryShopUIDetail_CanNotSale = StringTable.getText("无法直接出售");

    public static readonly LangText ReplaceEquipUIDetail_Helmet = StringTable.getText("头盔");
    public static readonly LangText ReplaceEquipUIDetail_Clothes = StringTable.getText("衣服");
    public static readonly LangText ReplaceEquipUIDetail_Belt = StringTable.getText("腰带");
    /// <summary>
    /// Left and right share their wording for rings and for weapons, so the ten slot names give
    /// eight different texts. A shown name therefore can't tell which of two such slots is meant.
    /// </summary>
    public static readonly LangText ReplaceEquipUIDetail_RingRight = StringTable.getText("戒指");
    public static readonly LangText ReplaceEquipUIDetail_WeaponRight = StringTable.getText("武器");
    public static readonly LangText ReplaceEquipUIDetail_Necklace = StringTable.getText("项链");
    public static readonly LangText ReplaceEquipUIDetail_Glove = StringTable.getText("手套");
    public static readonly LangText ReplaceEquipUIDetail_Shoe = StringTable.getText("鞋子");
    public static readonly LangText ReplaceEquipUIDetail_RingLeft = StringTable.getText("戒指");
    public static readonly LangText ReplaceEquipUIDetail_WeaponLeft = StringTable.getText("武器");
    public static readonly LangText ReplaceEquipUIDetail_OnlyWeaponReplaceSkill = StringTable.getText("只有武器可以洗练技能");
    public static readonly LangText ReplaceEquipUIDetail_WeaponNoReplaceSkill = StringTable.getText("该武器没有可洗练的技能");
    public static readonly LangText ReplaceEquipUIDetail_EquipNoReplaceAttr = StringTable.getText("该装备没有可洗练的属性");
    public static readonly LangText ReplaceEquipUIDetail_EquipNoReplaceSkill = StringTable.getText("该装备没有可洗练的技能");
    /// <summary>
    /// The line break puts the type change above its effect. The wording doubles the attribute on
    /// the way to a two-handed weapon and the next text halves it on the way back: 40 becomes 80,
    /// and 80 becomes 40.
    /// </summary>
    public static readonly LangText ReplaceEquipUIDetail_OneHandToTwoHand = StringTable.getText("非双手->双手\n属性翻倍");
    public static readonly LangText ReplaceEquipUIDetail_TwoHandToOneHand = StringTable.getText("双手->非双手\n属性减半");
    /// <summary>
    /// Same wording as ReplaceEquipUIDetail_PutReplaceEquip further down.
    /// </summary>
    public static readonly LangText ReplaceEquipUIDetail_PutMainEquip = StringTable.getText("请先放入需要洗练装备");
    public static readonly LangText ReplaceEquipUIDetail_PutOtherEquip = StringTable.getText("请先放入其他装备");
    public static readonly LangText ReplaceEquipUIDetail_ReplaceSuccess = StringTable.getText("洗练成功");
    /// <summary>
    /// Words the failure as bad luck, where the failure texts of forging, refining, inheriting,
    /// recasting and purifying name the operation that failed.
    /// </summary>
    public static readonly LangText ReplaceEquipUIDetail_ReplaceFailure = StringTable.getText("运气不佳");
    public static readonly LangText ReplaceEquipUIDetail_PutReplaceEquip = StringTable.getText("请先放入需要洗练装备");
    /// <summary>
    /// Demands the same weapon type as the target, which is stricter than
    /// ReplaceEquipUIDetail_PutWeaponTypeMaterial, where any weapon will do.
    /// </summary>
    public static readonly LangText ReplaceEquipUIDetail_PutWeaponTypeSameMaterial = StringTable.getText("请放入与洗练武器相同类型的材料");
    public static readonly LangText ReplaceEquipUIDetail_NoReplaceNewAttr = StringTable.getText("没有可以洗练的新属性");
    public static readonly LangText ReplaceEquipUIDetail_NoReplaceNewSkill = StringTable.getText("没有可以洗练的新技能");
    public static readonly LangText ReplaceEquipUIDetail_PutWeaponTypeMaterial = StringTable.getText("请放入武器类型的材料");
    public static readonly LangText ReplaceEquipUIDetail_PutMaterialEquip = StringTable.getText("请放入洗练的材料装备");
    public static readonly LangText ReplaceEquipUIDetail_SelectReplaceOption = StringTable.getText("请选择洗练的选项");
    public static readonly LangText ReplaceEquipUIDetail_CanNotHighQualityWashingMaterial = StringTable.getText("暗金及以上品质无法作为洗炼材料");
    public static readonly LangText ReplaceEquipUIDetail_GoldShort = StringTable.getText("金币不足！");

    /// <summary>
    /// Both level limits include the number itself: with 60 this one admits 60 and rules out 59,
    /// while the next admits 60 and rules out 61.
    /// </summary>
    public static readonly LangText ReAffix_LevelLimitUp = StringTable.getText("装备等级必须{0}级及以上");
    public static readonly LangText ReAffix_LevelLimitDown = StringTable.getText("装备等级必须{0}级及以下");
    /// <summary>
    /// A lower bound on quality, the reverse of the washing rule above, which bars the same
    /// qualities as material.
    /// </summary>
    public static readonly LangText ReAffix_QualityLimit = StringTable.getText("必须暗金及以上");
    public static readonly LangText ReAffix_SameAffix = StringTable.getText("词缀相同，无法洗练");
    public static readonly LangText ReAffix_PartNotMatch = StringTable.getText("装备部位不匹配");
    /// <summary>
    /// {0} stands in the middle of the sentence and takes the affix, as it does in the next text.
    /// </summary>
    public static readonly LangText ReAffix_AffixNotMatch = StringTable.getText("该装备位置上无法获得{0}词缀");
    public static readonly LangText ReAffix_HaveGot = StringTable.getText("该装备的词缀已经是{0}了");
    public static readonly LangText ReAffix_CheckStartAffix = StringTable.getText("确定开始重铸吗？");
    public static readonly LangText ReAffix_AffixStoneError = StringTable.getText("重铸错误");
    public static readonly LangText ReAffix_AffixStoneFailed = StringTable.getText("重铸失败");
    public static readonly LangText ReAffix_AffixStoneSuccess = StringTable.getText("重铸成功！");
    public static readonly LangText ReAffix_NoneStone = StringTable.getText("词缀石不足！");

    /// <summary>
    /// Asks for equipment that is not purified yet. PurifyEquip_TypeLimit below demands the
    /// opposite, so the two can't be exchanged.
    /// </summary>
    public static readonly LangText PurifyEquip_NoCurse = StringTable.getText("请放入未净化装备");
    public static readonly LangText PurifyEquip_Pured = StringTable.getText("装备已净化");
    public static readonly LangText PurifyEquip_Confirm = StringTable.getText("确认净化");
    public static readonly LangText PurifyEquip_Empty = StringTable.getText("请放入需要净化的装备");
    public static readonly LangText PurifyEquip_Not_Enough = StringTable.getText("材料不足");
    /// <summary>
    /// Three full-width question marks and no words, so it shows that something is there without
    /// saying what.
    /// </summary>
    public static readonly LangText PurifyEquip_Curse = StringTable.getText("？？？");
    public static readonly LangText PurifyEquip_Success = StringTable.getText("净化成功");
    public static readonly LangText PurifyEquip_Fail = StringTable.getText("净化失败");
    public static readonly LangText PurifyEquip_TypeLimit = StringTable.getText("必须是净化的装备");
    public static readonly LangText PurifyEquip_CurseStoneLimit = StringTable.getText("没有对应的净化属性");
    public static readonly LangText PurifyEquip_CurseClassLimit = StringTable.getText("净化类型不同无法洗练");
    public static readonly LangText PurifyEquip_NoneStone = StringTable.getText("洗练石不足！");

    /// <summary>
    /// {0} opens the title, directly before the word for equipment, with no space between.
    /// </summary>
    public static readonly LangText ReCurse_Title = StringTable.getText("{0}装备属性重置");

    /// <summary>
    /// This and the next are bare type names, cursed and holy, without a placeholder or
    /// punctuation.
    /// </summary>
    public static readonly LangText CurseType = StringTable.getText("诅咒");
    public static readonly LangText GodType = StringTable.getText("神圣");

    /// <summary>
    /// Name first, then level: "A" and 3 give "A Lv3".
    /// </summary>
    public static readonly LangText Amulet_LinkName = StringTable.getText("{0} Lv{1}");
    /// <summary>
    /// Takes three values, the name and then the lowest and highest level: "A", 1 and 5 give "A
    /// （Lv1 ~ Lv5）".
    /// </summary>
    public static readonly LangText Amulet_LinkTitle = StringTable.getText("{0} （Lv{1} ~ Lv{2}）");
    /// <summary>
    /// The order is reversed against Amulet_LinkName: here {0} is the level and {1} the
    /// description. Swapped arguments would put the description behind "Lv".
    /// </summary>
    public static readonly LangText Amulet_LinkDesc = StringTable.getText("Lv{0}：{1}");

    /// <summary>
    /// The colon is already there, so {0} takes the bare count: 12 gives "数量:12".
    /// </summary>
    public static readonly LangText OwnCount = StringTable.getText("数量:{0}");
}
