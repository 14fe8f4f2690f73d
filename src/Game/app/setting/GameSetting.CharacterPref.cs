using System.Globalization;

namespace brav.setting;

public static partial class GameSetting
{
    /// <summary>The keys under which preferences of the selected character are stored.</summary>
    public static class CharacterPref
    {
        private const int SELECTED = -1;

        private static readonly List<Key> s_keys = [];

        public static readonly Key HELMETABLE = new("_HELMETABLE");
        public static readonly Key CUSTOM_AIM = new("_CUSTOM_AIM");
        public static readonly Key AUTO_AIM = new("_AUTO_AIM");
        public static readonly Key SEARCH_RULE = new("SEARCH_RULE");
        public static readonly Key SENSITIVITY = new("_SENSITIVITY");
        public static readonly Key JOYSTICK_GAP_H = new("_JOYSTICK_GAP_H");
        public static readonly Key JOYSTICK_GAP_V = new("JOYSTICK_GAP_V");
        public static readonly Key DEMAND_LV = new("_DEMAND_LV");
        public static readonly Key TALENT_TREE = new("talentTree"); // followed by the number of a group of trees
        public static readonly Key RECOVERY_SPLIT = new("recoverySplit");
        public static readonly Key ADVERTISEMENT_TIMESTAMP = new("ADVERTISEMENT_TIMESTAMP");
        public static readonly Key DIRECTGIFT_TIMESTAMP = new("DIRECTGIFT_TIMESTAMP");
        public static readonly Key GUILD_DONATE_NOTICE = new("GUILD_DONATE_NOTICE");
        public static readonly Key LINK_FUNC_STATE = new("LINK_FUNC_STATE");
        public static readonly Key DRAWING_SUIT_FLITER = new("DRAWING_SUIT_FLITER");
        public static readonly Key DRAWING_LEG_FLITER = new("DRAWING_LEG_FLITER");
        public static readonly Key DRAWING_OTHER_FLITER = new("DRAWING_OTHER_FLITER");
        public static readonly Key SERACH_BEGIN_DAY_TIME = new("SERACH_BEGIN_DAY_TIME");
        public static readonly Key GUILD_SERACH_COUNT = new("GUILD_SERACH_COUNT");
        public static readonly Key FRIEND_SERACH_COUNT = new("FRIEND_SERACH_COUNT");

        private static long charaterIdentifier = -1;

        /// <summary>Stored keys begin with this number, so it stays as it is, though two characters may share it.</summary>
        public static long getCharacterIdentifier(int selectedIndex) =>
            GameDataCenter.getInstance().currentAccount!.userID << selectedIndex;

        /// <summary>
        /// Switches the keys to a character of the account; without an index, to the selected one. A guild battle keeps those of
        /// the player's own character.
        /// </summary>
        public static void refreshValue(int selectedIndex = SELECTED)
        {
            if (selectedIndex == SELECTED)
                selectedIndex = GameDataCenter.getInstance().currentAccount!.ownCharacterIndex;
            var identifier = getCharacterIdentifier(selectedIndex);
            if (identifier == charaterIdentifier)
                return;
            charaterIdentifier = identifier;
            foreach (var key in s_keys)
                key.belongTo(identifier);
        }

        /// <summary>A key of the selected character; it converts to a string.</summary>
        public sealed class Key
        {
            private readonly string m_suffix;
            private string m_text;

            internal Key(string suffix)
            {
                m_suffix = m_text = suffix;
                s_keys.Add(this);
            }

            public static implicit operator string(Key key) => key.m_text;

            public override string ToString() => m_text;

            internal void belongTo(long identifier) => m_text = identifier.ToString(CultureInfo.InvariantCulture) + m_suffix;
        }
    }
}
