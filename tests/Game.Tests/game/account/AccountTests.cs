using brav;
using brav.vrk.account;
using game;
using static brav.vrk.account.Account;
using static ProtoC;

namespace Game.Tests.game.account;

public class AccountTests : GameFixture
{
    private readonly Account m_account = new();

    [Fact]
    public void The_guild_character_replaces_the_selected_one_until_it_is_restored()
    {
        GameDataCenter.getInstance().currentAccount = m_account;
        m_account.setInfo([new CharacterData { characterID = 2, nickname = "a" }]);
        m_account.selectCharacterIndex = 2;

        m_account.setGuildCharacter();
        m_account.setGuildCharacter();
        Assert.Same(m_account.guildCharacter, GameDataCenter.getInstance().currentCharacter);
        Assert.Equal("a", m_account.guildCharacter.charData.nickname);

        m_account.rebackSelectCharacter();
        Assert.Same(m_account.getCharacterList()[0], GameDataCenter.getInstance().currentCharacter);
        Assert.Equal(NO_CHARACTER, m_account.recordCharacterIndex);
    }

    [Theory]
    [InlineData(CHARACTER_CASH_TYPE.CCT_GCASH, true, -30)]
    [InlineData(CHARACTER_CASH_TYPE.CCT_GCASH, false, 0)]
    [InlineData(CHARACTER_CASH_TYPE.CCT_MCASH, false, -30)]
    [InlineData((CHARACTER_CASH_TYPE)9, true, 0)]
    public void Updating_a_balance_returns_the_difference(CHARACTER_CASH_TYPE type, bool hasCharacter, int change)
    {
        GameDataCenter.getInstance().currentCharacter = hasCharacter ? new Character() : null;
        m_account.updateMoney(type, 100);
        Assert.Equal(change, m_account.updateMoney(type, 70));
    }

    [Fact]
    public void A_key_returns_the_values_of_its_sub_keys_except_deleted_ones()
    {
        foreach (var key in new[] { "equip.7", "equipment", "equip.0", "equip.1" })
            m_account.setCustomValue(key, key, delayUpdateDB: true);
        m_account.removeCustomValue("equip.1", delayUpdateDB: true);
        Assert.Equal(["equip.7", "equip.0"], m_account.getCustomValue("equip"));

        m_account.setCustomValue("equip.1", "equip.1", delayUpdateDB: true);
        Assert.Equal(DATA_STATE.DT_DUTY, m_account.findCustomValue("equip.1", autoAdd: false)!.state);
    }

    [Theory]
    [InlineData("9", 9)]
    [InlineData("nine", 0)]
    [InlineData(null, 0)]
    public void The_tutorial_mask_comes_from_its_custom_value(string? text, long mask)
    {
        if (text != null)
            m_account.customStringList.Add(new CustomString { key = CUSTOM_VALUE_KEY, value = text });
        m_account.onCustomDataLoaded();
        Assert.Equal(mask, m_account.getTutorialFlagMask());
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(time.SECS_PER_DAY, 1)]
    public void The_free_revival_comes_back_the_next_day(int age, int free)
    {
        var used = new DailyRecord { type = (byte)DAILY_TYPE.DT_REVIVE, value = 1, lastUpdateTime = time.now() - age };
        m_account.dailyRecordControl.setupDailyRecord(new DailyRecord { type = used.type });
        m_account.dailyRecordControl.setupDailyRecord(used);
        Assert.Equal(free, m_account.dailyRecordControl.getFreeReviveCount());
    }

    [Fact]
    public void An_item_is_marked_as_new_until_it_is_pulled_from_its_position()
    {
        var items = new NewItemControl();
        var sword = new Item { id = 1, pos = 3, type = (byte)ITEM_TYPE.IT_EQUIP };
        items.push(sword);
        items.push(sword);
        items.pull(new Item { id = 1, pos = 4 });
        Assert.Equal((2, true), (items.getCount(), sword.isNew));

        items.pull(sword);
        Assert.Equal((0, false), (items.getCount(), sword.isNew));
    }
}
