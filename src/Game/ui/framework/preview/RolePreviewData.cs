/*
 * Works out the look of one previewed character as asset paths, colours and flags. Each setData
 * overload finds the worn items in its own source and passes them to dress, which resets the
 * object and lays presets and then equipment models over the defaults. Fashions come last, through
 * takeFashions or updateFashion, and wear writes them over the same fields. Since each layer
 * overwrites the one before, the order must hold: a reset or updatePreData after the fashions
 * would undo part of them.
 */
using brav.setting;
using brav.vrk.battle.logic.fashion;
using brav.vrk.battle.perform.etc;
using brav.vrk.battle.perform.utils;
using brav.vrk.room;
using game.ui.uidata.fashion;

namespace game.ui.common;

/// <summary>
/// What a <see cref="RolePreview"/> is to show: a character's presets, its equipment over them, and its fashions over that.
/// </summary>
public sealed class RolePreviewData
{
    /// <summary>
    /// Marks a slot of m_fashions as having nothing to put on. Zero can't do so, because
    /// updateFashion looks it up as an id.
    /// </summary>
    public const int NO_FASHION = -1;

    /// <summary>By <see cref="FASHION_SLOT_TYPE"/>.</summary>
    public readonly int[] m_fashions = new int[(int)FASHION_SLOT_TYPE.FST_COUNT];

    public FixedColor? hairColor;
    public FixedColor? eyeColor;
    public FixedColor? skinColor;
    public string headAssetPath;
    public string clothAssetPath;
    public string dorsumAssetPath;
    public string mainWeaponAssetPath;
    public string assistWeaponAssetPath;
    public float blendParam;
    public uint petUnitID;
    /// <summary>
    /// True after a reset; only a dorsum fashion changes it, through wear.
    /// </summary>
    public bool showCloak;

    /// <summary>
    /// A new int array holds zeros, which would count as fashion ids, so the reset has to fill it
    /// with NO_FASHION.
    /// </summary>
    public RolePreviewData() => resetData();

    /// <summary>An item in the off hand shows only beside a main weapon, unless it is a shield.</summary>
    public static bool checkAssistWeaponVisible(ItemInfo? main, ItemInfo? assist) =>
        assist != null && (main != null || (EQUIP_TYPE)assist.body.equip.type == EQUIP_TYPE.ET_SHIELD);

    public void resetData()
    {
        // Null means no colour chosen yet; updatePreData assigns all three from the presets.
        hairColor = eyeColor = skinColor = null;
        headAssetPath = FittedPart.DEFAULT_HEAD;
        clothAssetPath = FittedPart.DEFAULT_BODY;
        dorsumAssetPath = mainWeaponAssetPath = assistWeaponAssetPath = "";
        blendParam = 0;
        petUnitID = 0;
        showCloak = true;
        Array.Fill(m_fashions, NO_FASHION);
    }

    /// <summary>From the equipment slots of a screen; empty ones are ignored.</summary>
    public void setData(
        IEnumerable<(EQUIP_SLOT_TYPE slot, Item? item)> equips, PreData presets, IEnumerable<EquipFashionData>? fashions)
    {
        // If a slot is listed more than once, the last entry with an item wins. An item that isn't
        // equipment counts as an empty slot.
        ItemInfo? main = find(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON);
        ItemInfo? assist = find(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON);
        dress(presets, find(EQUIP_SLOT_TYPE.EST_HEAD), find(EQUIP_SLOT_TYPE.EST_CLOTHES), main, assist);
        takeFashions(fashions, main, assist);

        ItemInfo? find(EQUIP_SLOT_TYPE slot) =>
            asEquip(equips.LastOrDefault(worn => worn.slot == slot && worn.item != null).item?.getInfo());
    }

    /// <summary>From a character of the account.</summary>
    public void setData(CharacterData character)
    {
        // The account stores item ids, so each is looked up through ItemReader. The helmet is left
        // out when the player's setting hides it.
        EquipData worn = character.equipData;
        ItemInfo? main = find(worn.mainWeapon);
        ItemInfo? assist = find(worn.secondWeapon);
        ItemInfo? helmet = GameSetting.showHelmet ? find(worn.head) : null;
        dress(character.preData, helmet, find(worn.body), main, checkAssistWeaponVisible(main, assist) ? assist : null);
        // dress has computed the blend from the visible items only; this replaces it with one from
        // both equipped items. With a non-shield in the off hand and no main weapon, the off-hand
        // path stays empty but the item still counts for the blend.
        updateBlendParam(main, assist);
        takeFashions(character.fashionData, main, assist);

        // Ids of zero or less mean an empty slot. They must be stopped before the cast, which
        // would turn -1 into 4294967295.
        static ItemInfo? find(int id) => id <= 0 ? null : asEquip(ItemReader.getInstance().getItem((uint)id));
    }

    /// <summary>From a member of a room.</summary>
    public void setData(RoomRoleData member)
    {
        var presets = new PreData
        {
            hair = member.hair,
            hairColor = member.hairColor,
            skin = member.skin,
            pupilColor = member.pupilColor,
        };
        ItemInfo? main = asEquip(member.mainWeapon.itemInfo);
        ItemInfo? assist = asEquip(member.assistWeapon.itemInfo);
        dress(presets, asEquip(member.head.itemInfo), asEquip(member.body.itemInfo), main, assist);
        // Must follow dress, whose reset would wipe the ids. A shorter list leaves the remaining
        // slots at NO_FASHION; a longer one makes CopyTo throw.
        member.fashions.CopyTo(m_fashions, 0);
        updateFashion(m_fashions, main, assist);
    }

    /// <summary>From a hero in a battle, with only the items that it will keep. Any other unit changes nothing.</summary>
    /// <param name="fashions">Shown instead of those that the hero wears.</param>
    public void setData(BattleUnit? hero, IEnumerable<EquipFashionData>? fashions = null)
    {
        if (hero == null || !hero.isHero())
            return;
        ItemInfo? main = find(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON);
        ItemInfo? assist = find(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON);
        // Dropping the item here also keeps it out of the blend and the fashion check, unlike for
        // a character of the account. A bound off-hand weapon beside an unbound main weapon is
        // dropped too, as find returns null for the main one, unless it is a shield.
        if (!checkAssistWeaponVisible(main, assist))
            assist = null;
        ItemInfo? helmet = GameSetting.showHelmet ? find(EQUIP_SLOT_TYPE.EST_HEAD, mustBeBound: false) : null;
        dress(hero.asHero().charDetailData.preData, helmet, find(EQUIP_SLOT_TYPE.EST_CLOTHES), main, assist);
        // Evaluated lazily: the hero's fashions are read slot by slot while takeFashions loops.
        // Slots for which null comes back are skipped there.
        fashions ??= Enumerable.Range(0, m_fashions.Length).Select(slot =>
            hero.fashionControl.getFashionBySlotType((FASHION_SLOT_TYPE)slot));
        takeFashions(fashions, main, assist);

        // Inactive or empty slots give null, and so do unbound items unless the caller allows
        // them, as it does for the helmet.
        ItemInfo? find(EQUIP_SLOT_TYPE slot, bool mustBeBound = true)
        {
            if (!hero.equip.isEquipActive(slot) || hero.equip.getEquip(slot) is not { } item)
                return null;
            return item.isBind || !mustBeBound ? asEquip(item.getInfo()) : null;
        }
    }

    public void updatePreData(PreData presets)
    {
        // Overwrites the head with the hair style, so a helmet or head fashion has to be applied
        // afterwards. An unknown hair id gives the default head.
        headAssetPath = HairStylePresetInfoReader.getInstance().getItem(presets.hair)?.assetPath ?? FittedPart.DEFAULT_HEAD;
        hairColor = ColorPresetInfoReader.getItem(presets.hairColor, ColorPresetInfoReader.Type.Hair);
        skinColor = ColorPresetInfoReader.getItem(presets.skin, ColorPresetInfoReader.Type.Skin);
        eyeColor = ColorPresetInfoReader.getItem(presets.pupilColor, ColorPresetInfoReader.Type.Eye);
    }

    public void updateBlendParam(ItemInfo? main, ItemInfo? assist) =>
        blendParam = AnimationBlendInfoReader.getInstance().calcBlendParam(main, assist);

    /// <summary>
    /// Changes the path alone. blendParam keeps its value until updateBlendParam is called with the
    /// new items.
    /// </summary>
    public void updateMainWeaponPath(string path) => mainWeaponAssetPath = path;

    public void updateAssistWeaponPath(string path) => assistWeaponAssetPath = path;

    /// <summary>Puts fashions over the look so far, by slot. Ids that the catalogue doesn't know are skipped.</summary>
    public void updateFashion(IReadOnlyList<int> fashions, ItemInfo? main, ItemInfo? assist)
    {
        for (var slot = 0; slot < fashions.Count; slot++)
        {
            // Slots with NO_FASHION are left as they are, so this adds fashions but doesn't take
            // off those applied earlier. Going back to the plain equipment takes a new setData.
            if (fashions[slot] != NO_FASHION
                && FashionInfoControl.getInstance().findDataByFashionID((uint)fashions[slot]) is { } fashion)
                wear((FASHION_SLOT_TYPE)slot, fashion, main, assist);
        }
    }

    public void copyFrom(RolePreviewData other)
    {
        hairColor = other.hairColor;
        eyeColor = other.eyeColor;
        skinColor = other.skinColor;
        headAssetPath = other.headAssetPath;
        clothAssetPath = other.clothAssetPath;
        dorsumAssetPath = other.dorsumAssetPath;
        mainWeaponAssetPath = other.mainWeaponAssetPath;
        assistWeaponAssetPath = other.assistWeaponAssetPath;
        blendParam = other.blendParam;
        petUnitID = other.petUnitID;
        showCloak = other.showCloak;
        // Copies the elements, so that later changes to one object's slots don't reach the other.
        other.m_fashions.CopyTo(m_fashions, 0);
    }

    /// <summary>
    /// Guards the reads of body.equip elsewhere: other item types become null here, and callers
    /// treat null as an empty slot.
    /// </summary>
    private static ItemInfo? asEquip(ItemInfo? item) => item is { type: (byte)ITEM_TYPE.IT_EQUIP } ? item : null;

    /// <summary>
    /// An empty path becomes null, so that the ?? in dress keeps the part underneath.
    /// </summary>
    private static string? getModel(ItemInfo? equip) =>
        equip?.body.equip.assetPath.ToString() is { Length: > 0 } path ? path : null;

    private void dress(PreData presets, ItemInfo? helmet, ItemInfo? clothes, ItemInfo? main, ItemInfo? assist)
    {
        // The reset clears what the last character left, such as its pet or dorsum. Presets come
        // next because a helmet's model replaces the hair style in headAssetPath, and an item
        // without a model keeps what is there.
        resetData();
        updatePreData(presets);
        headAssetPath = getModel(helmet) ?? headAssetPath;
        clothAssetPath = getModel(clothes) ?? clothAssetPath;
        mainWeaponAssetPath = getModel(main) ?? "";
        assistWeaponAssetPath = getModel(assist) ?? "";
        updateBlendParam(main, assist);
    }

    private void takeFashions(IEnumerable<EquipFashionData?>? fashions, ItemInfo? main, ItemInfo? assist)
    {
        foreach (EquipFashionData? fashion in fashions ?? [])
        {
            // A fashion with display 0 is stored as NO_FASHION, so its slot shows the equipment.
            // Slot numbers past the array are skipped, and of two entries for one slot the later
            // wins.
            if (fashion != null && fashion.slotType < m_fashions.Length)
                m_fashions[fashion.slotType] = fashion.display == 0 ? NO_FASHION : fashion.fashionID;
        }
        updateFashion(m_fashions, main, assist);
    }

    private void wear(FASHION_SLOT_TYPE slot, UIFashionData fashion, ItemInfo? main, ItemInfo? assist)
    {
        // A case whose when condition fails matches nothing, so the look underneath stays. Hair,
        // skin and eye fashions only recolour, and keep the present colour if they have none.
        switch (slot)
        {
            case FASHION_SLOT_TYPE.FST_HAIR:
                hairColor = fashion.colorInfo?.color ?? hairColor;
                break;
            case FASHION_SLOT_TYPE.FST_SKIN:
                skinColor = fashion.colorInfo?.color ?? skinColor;
                break;
            case FASHION_SLOT_TYPE.FST_EYE:
                eyeColor = fashion.colorInfo?.color ?? eyeColor;
                break;
            case FASHION_SLOT_TYPE.FST_HEAD:
                headAssetPath = fashion.getAssetPath();
                break;
            case FASHION_SLOT_TYPE.FST_CLOTH:
                clothAssetPath = fashion.getAssetPath();
                break;
            case FASHION_SLOT_TYPE.FST_DORSUM when fashion.dorsumInfo is { } dorsum:
                dorsumAssetPath = dorsum.assetPath;
                showCloak = dorsum.showCloak;
                break;
            case FASHION_SLOT_TYPE.FST_MAINWEAPAON when fashion.checkWeaponFashionValid(main):
                mainWeaponAssetPath = fashion.getAssetPath();
                break;
            // Tests visibility again because some callers pass an off-hand item that they don't
            // show; without the test its fashion would appear alone.
            case FASHION_SLOT_TYPE.FST_ASSISTWEAPON when checkAssistWeaponVisible(main, assist) && fashion.checkWeaponFashionValid(assist):
                assistWeaponAssetPath = fashion.getAssetPath();
                break;
            case FASHION_SLOT_TYPE.FST_PET when fashion.petInfo is { } pet:
                petUnitID = pet.unitID;
                break;
        }
    }
}
