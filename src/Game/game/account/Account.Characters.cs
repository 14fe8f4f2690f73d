using brav.vrk.battle.logic.net.command;

namespace brav.vrk.account;

// The account's characters, and which of them is selected. A character's id is its slot.
public sealed partial class Account
{
    public const int NO_CHARACTER = -1;
    public const int GUILD_CHARACTER_INDEX = 6;

    /// <summary>The character to return to after a guild battle.</summary>
    public int recordCharacterIndex = NO_CHARACTER;

    private readonly List<Character> m_characters = [];

    public int selectCharacterIndex { get; set; } = NO_CHARACTER;

    /// <summary>The selected character, or the one that the guild character stands in for.</summary>
    public int ownCharacterIndex =>
        selectCharacterIndex == GUILD_CHARACTER_INDEX && recordCharacterIndex != NO_CHARACTER ? recordCharacterIndex : selectCharacterIndex;

    /// <summary>The slots that the player may use.</summary>
    public List<byte> unlockedCharacter { get; private set; } = [];

    /// <summary>The character of the selected index, or null. The guild character is described like the one that it stands in for.</summary>
    public Character? selectCharacter()
    {
        var selected = m_characters.Find(character => (int)character.charData.characterID == ownCharacterIndex);
        if (selectCharacterIndex == GUILD_CHARACTER_INDEX)
        {
            if (selected != null)
                guildCharacter.charData.copyFrom(selected.charData);
            return guildCharacter;
        }
        if (selected != null)
            return selected;

        var known = string.Join(',', m_characters.Select(character => character.charData.characterID));
        debuger.error($"select error character index = {selectCharacterIndex} current info = {known}");
        return null;
    }

    public void setGuildCharacter()
    {
        if (selectCharacterIndex != GUILD_CHARACTER_INDEX)
            switchCharacter(GUILD_CHARACTER_INDEX, returnTo: selectCharacterIndex);
    }

    /// <summary>Returns from the guild character to the one that was selected before.</summary>
    public void rebackSelectCharacter()
    {
        if (selectCharacterIndex == GUILD_CHARACTER_INDEX && recordCharacterIndex != NO_CHARACTER)
            switchCharacter(recordCharacterIndex, returnTo: NO_CHARACTER);
    }

    public void setUnlockedCharacters(List<byte> slots) => unlockedCharacter = slots;

    public void addUnlockedCharacters(byte slot)
    {
        if (!unlockedCharacter.Contains(slot))
            unlockedCharacter.Add(slot);
    }

    /// <summary>Replaces the characters with those of a world selection, and clears the custom values.</summary>
    public void setInfo(List<CharacterData> characters)
    {
        reset();
        customStringList.Clear();
        foreach (var data in characters)
            updateInfo(data);
    }

    /// <summary>Describes a character, which is added if it is new.</summary>
    public void updateInfo(CharacterData data)
    {
        var character = m_characters.Find(known => known.charData.characterID == data.characterID);
        if (character == null)
            addCharacter(character = new Character());
        character.charData.copyFrom(data);
    }

    public void addCharacter(Character character) => m_characters.Add(character);

    public List<Character> getCharacterList() => m_characters;

    public void reset() => m_characters.Clear();

    /// <summary>Identifies the selected character in reports to the publisher.</summary>
    public string getCharacterCombineID() => $"{userData.userID}_{selectCharacterIndex}";

    public string getCharacterCombineID(ulong characterID) => $"{userData.userID}_{characterID}";

    public CharacterDetailData? getCurrentCharDetailData() =>
        GameDataCenter.getInstance().currentCharacter?.getCharDetailData();

    /// <summary>Returns -1 for an account without characters.</summary>
    public int getHighestLevel() => m_characters.Count == 0 ? -1 : m_characters.Max(character => character.charData.level);

    private void switchCharacter(int index, int returnTo)
    {
        recordCharacterIndex = returnTo;
        selectCharacterIndex = index;
        GameDataCenter.getInstance().currentCharacter = selectCharacter();
        CommandModule.getInstance().insertCommand(new LoadCharacterInfoCommand());
    }
}
