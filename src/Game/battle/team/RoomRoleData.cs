namespace brav.vrk.room;

/// <summary>How a member of a room looks.</summary>
public sealed class RoomRoleData
{
    public readonly EquipData head = new();
    public readonly EquipData body = new();
    public readonly EquipData mainWeapon = new();
    public readonly EquipData assistWeapon = new();

    /// <summary>By fashion slot; -1 for none or a hidden one.</summary>
    public readonly List<int> fashions = [.. Enumerable.Repeat(-1, (int)FASHION_SLOT_TYPE.FST_COUNT)];

    public byte hair;
    public byte hairColor;
    public byte skin;
    public byte pupilColor;
    public byte card;
    public bool enable;

    public sealed class EquipData
    {
        public ItemInfo? itemInfo;
        public bool isFlash;
    }
}
