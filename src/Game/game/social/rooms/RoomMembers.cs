using static ProtoC.EQUIP_SLOT_TYPE;

public static partial class ProtoC
{
    public partial class CharacterDataDetail
    {
        /// <summary>Describes the local hero for a room request. The server adds the ids, the progress and the guild.</summary>
        public static CharacterDataDetail convertFrom(BattleUnit hero)
        {
            var looks = new CharacterDataDetail();
            loadDataFrom(hero, GameDataCenter.getInstance().currentCharacter!.charData, looks);
            return looks;
        }

        public static void loadDataFrom(BattleUnit hero, CharacterData character, CharacterDataDetail target)
        {
            var presets = character.preData;
            (target.level, target.nickname) = (hero.attribute.level, character.nickname);
            (target.hair, target.hairColor, target.skin, target.pupilColor) = (presets.hair, presets.hairColor, presets.skin, presets.pupilColor);
            hero.equip.updateCharDataDetailEquip(ref target.head!, EST_HEAD);
            hero.equip.updateCharDataDetailEquip(ref target.body!, EST_CLOTHES);
            hero.equip.updateCharDataDetailEquip(ref target.mainWeapon!, EST_MAIN_WEAPON);
            hero.equip.updateCharDataDetailEquip(ref target.secondWeapon!, EST_ASSISTANT_WEAPON);
            target.fashions = hero.fashionControl.getShownFashions();
        }

        public override string ToString() =>
            $"{{nickname: {nickname}, level: {level}, hair: {hair}, hairColor: {hairColor}, skin: {skin}, pupilColor: {pupilColor}, "
            + $"head: {describe(head)}, body: {describe(body)}, mainWeapon: {describe(mainWeapon)}, secondWeapon: {describe(secondWeapon)}";

        private static string describe(List<int>? piece) => string.Join(' ', piece ?? []);
    }

    public partial class CharacterState
    {
        public bool isLeader => GameDataCenter.getInstance().currentAccount?.teamRoomControl.getOwnerID() == userID;

        /// <summary>Null unless the member's hero is in the current battle.</summary>
        public string? nickname =>
            BattleModule.getInstance().getBattle()?.playerControl.findPlayerBattleUnit(userID)?.asHero().charDetailData.nickname.ToString();

        public void reset() => (userID, state) = (0, false);
    }
}
