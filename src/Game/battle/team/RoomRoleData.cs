using brav.setting;
using static ProtoC.EQUIP_SLOT_TYPE;

namespace brav.vrk.room;

/// <summary>How a member of a room looks.</summary>
public sealed class RoomRoleData
{
    /// <summary>By fashion slot; -1 for none or a hidden one.</summary>
    public readonly int[] fashions = new int[(int)FASHION_SLOT_TYPE.FST_COUNT];

    public EquipData head;
    public EquipData body;
    public EquipData mainWeapon;
    public EquipData assistWeapon;
    public byte hair;
    public byte hairColor;
    public byte skin;
    public byte pupilColor;
    public byte card;
    public bool enable;

    public RoomRoleData() => resetData();

    public void resetData()
    {
        hair = hairColor = skin = pupilColor = card = 0;
        head = body = mainWeapon = assistWeapon = default;
        Array.Fill(fashions, EquipFashionData.NONE);
        enable = false;
    }

    public void setData(BattleUnit hero)
    {
        var (detail, presets) = (hero.asHero().charDetailData, hero.asHero().charDetailData.preData);
        (hair, hairColor, skin, pupilColor, card) = (presets.hair, presets.hairColor, presets.skin, presets.pupilColor, detail.card);
        head = GameSetting.showHelmet ? worn(EST_HEAD) : default;
        (body, mainWeapon, assistWeapon) = (worn(EST_CLOTHES), worn(EST_MAIN_WEAPON), worn(EST_ASSISTANT_WEAPON));
        hero.fashionControl.getShownFashions().CopyTo(fashions);
        enable = true;

        EquipData worn(EQUIP_SLOT_TYPE slot) => hero.equip.getEquip(slot) is { } item ? new(item.getInfo(), item.body.equip.isFlash) : default;
    }

    public void setData(CharacterDataDetail member)
    {
        (hair, hairColor, skin, pupilColor, card) = (member.hair, member.hairColor, member.skin, member.pupilColor, member.card);
        (head, body, mainWeapon, assistWeapon) = (read(member.head), read(member.body), read(member.mainWeapon), read(member.secondWeapon));
        for (var slot = 0; slot < Math.Min(fashions.Length, member.fashions.Count); slot++)
            fashions[slot] = member.fashions[slot];
        enable = true;

        static EquipData read(List<int> piece) => piece is [var id, var flash] ? new(ItemReader.getInstance().getItem((uint)id), flash == 1) : default;
    }

    public readonly record struct EquipData(ItemInfo? itemInfo, bool isFlash);
}
