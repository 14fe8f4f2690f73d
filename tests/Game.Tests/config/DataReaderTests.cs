using System.Runtime.InteropServices;
using brav.resource;
using brav.utils;
using brav.vrk.account.season.etc;
using brav.vrk.common.etc;
using lumo.pyxo;
using static ProtoC;

namespace Game.Tests.config;

public class DataReaderTests : TableFixture
{
    private static readonly MonsterInfo[] Monsters =
    [
        new() { id = 7, name = "wolf", type = (byte)MONSTER_RARE_TYPE.MRT_NORMAL },
        new() { id = 3, name = "lich", type = (byte)MONSTER_RARE_TYPE.MRT_BOSS },
        new() { id = 7, name = "bear", type = (byte)MONSTER_RARE_TYPE.MRT_BOSS },
    ];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Rows_keep_their_file_order_and_the_first_of_a_duplicate_key_wins(bool fromDataFile)
    {
        if (fromDataFile)
            PutDataFile("MonsterInfo", Encipher(Content(Monsters)));
        else
            Put(Monsters);

        var reader = MonsterInfoReader.getInstance();

        Assert.Equal(["wolf", "lich"], reader.getAllItem().Values.Select(row => row.name));
        Assert.Equal("wolf", reader.getItem(7)!.name);
        Assert.Null(reader.getItem(8));
        Assert.Equal([false, true, false], new[] { reader.isBoss(7), reader.isBoss(3), reader.isBoss(8) });
    }

    [Fact]
    public void Keys_have_the_width_that_their_reader_declares()
    {
        Put(new MonsterGroupInfo { id = 3, monsterGroup = 7 }, new MonsterGroupInfo { id = 3, monsterGroup = 8 });
        Put(new GrowthFundInfo { id = 65536 + 5, name = "" }, new GrowthFundInfo { id = 5, name = "" });
        Put(new SeasonLevelInfo { id = 200, title = new LangText() });

        Assert.Equal([458_755u, 524_291u], MonsterGroupInfoReader.getInstance().getAllItem().Keys);
        Assert.Equal(65536 + 5u, GrowthFundInfoReader.getInstance().getAllItem().Values.Single().id);
        Assert.NotNull(SeasonLevelInfoReader.getInstance().getItem(200));
    }

    [Fact]
    public void A_random_row_is_the_same_in_every_run()
    {
        Put<LoadingTipInfo>([.. Enumerable.Range(0, 50).Select(i => new LoadingTipInfo
        {
            id = (uint)i,
            author = new LangText(),
            content = new LangText(),
        })]);
        var random = new brav.vrk.battle.core.SubtractiveRandom(10000);

        for (var i = 0; i < 5; i++)
            Assert.Equal((uint)random.next(0, 50), LoadingTipInfoReader.getInstance().getRandomItem()!.id);
    }

    [Fact]
    public void A_missing_built_in_table_is_empty_and_a_missing_data_file_throws()
    {
        Assert.Empty(MonsterInfoReader.getInstance().getAllItem());
        Assert.Null(MonsterInfoReader.getInstance().getRandomItem());

        ResourceBankConfig.isLoadFromResources = false;
        var missing = Assert.ThrowsAny<Exception>(() => SeasonLevelInfoReader.getInstance());
        Assert.StartsWith("path Data/config/SeasonLevelInfo exception ", missing.Message);

        PutDataFile("SeasonLevelInfo", Encipher(Content(new SeasonLevelInfo { id = 1, title = new LangText() })));
        Assert.Single(SeasonLevelInfoReader.getInstance().getAllItem());
    }

    [Fact]
    public void A_patched_table_overrides_the_packaged_one()
    {
        var patch = FAssetBundleConstants.ASSETBUNDLE_PATH_ROOT + DataFileOf("MonsterInfo");
        PutDataFile("MonsterInfo", Encipher(Content(Monsters)));
        writeFile(patch, Encipher(Content(new MonsterInfo { id = 1 })));

        Assert.Equal([1u], MonsterInfoReader.getInstance().getAllItem().Keys);
    }

    [Fact]
    public void A_damaged_data_file_gives_an_empty_table_and_a_truncated_table_throws()
    {
        var content = Content(Monsters);
        var damaged = Encipher(content);
        damaged[5] ^= 1;
        PutDataFile("MonsterInfo", damaged);
        Assert.Empty(MonsterInfoReader.getInstance().getAllItem());

        PutDataFile("MonsterGroupInfo", Encipher(content[..^1]));
        Assert.Throws<OutOfBoundException>(() => MonsterGroupInfoReader.getInstance());
        PutDataFile("ResistanceInfo", Encipher(content[..4]));
        Assert.Throws<OutOfBoundException>(() => ResistanceReader.getInstance());
        PutDataFile("GemInfo", []);
        Assert.Throws<OutOfBoundException>(() => GemInfoReader.getInstance());
    }

    [Theory]
    [InlineData("00000000000000000000000000000000", "0000000000000000", "ab043705808c5d57")]
    [InlineData("0102040810204080fffefcf8f0e0c080", "0000000000000000", "d1e78be2c746728a")]
    [InlineData("9e3779b99b9773e9b979379e6b695156", "ffffffffffffffff", "67ed0ea8e8973fc5")]
    public void The_cipher_matches_the_published_test_vectors(string key, string text, string cipher)
    {
        var words = Convert.FromHexString(text);
        var keyWords = MemoryMarshal.Cast<byte, uint>(Convert.FromHexString(key).AsSpan());

        XXTEA.encryptWords(MemoryMarshal.Cast<byte, uint>(words.AsSpan()), keyWords);
        Assert.Equal(cipher, Convert.ToHexStringLower(words));
        XXTEA.decryptWords(MemoryMarshal.Cast<byte, uint>(words.AsSpan()), keyWords);
        Assert.Equal(text, Convert.ToHexStringLower(words));
    }
}
