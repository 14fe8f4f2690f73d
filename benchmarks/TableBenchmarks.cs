using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Configs;
using brav.vrk.common.etc;
using Engine;
using lumo.pyxo;
using MessagePack;
using static ProtoC;

namespace Benchmarks;

/// <summary>A configuration table of 20,000 rows against MessagePack, the ratio's base, and a plain dictionary.</summary>
[InProcess]
[MemoryDiagnoser]
[GroupBenchmarksBy(BenchmarkLogicalGroupRule.ByCategory)]
[CategoriesColumn]
[HideColumns("Error", "StdDev", "RatioSD", "Gen0", "Gen1", "Gen2", "Median")]
public class TableBenchmarks
{
    private const int Rows = 20_000;

    private readonly Dictionary<uint, GoodsInfo> plain = [];
    private WaresReader table;
    private byte[] rowsMessagePack;

    [GlobalSetup]
    public void Setup()
    {
        var rows = new StreamMessage(1);
        rows.pack(0u);
        for (uint i = 0; i < Rows; i++)
        {
            plain[i] = Create(i);
            plain[i].dump(rows);
        }
        rowsMessagePack = MessagePackSerializer.Serialize(plain.Values.Select(Goods.Of).ToArray());

        var folder = Directory.CreateTempSubdirectory();
        var file = Path.Combine(folder.CreateSubdirectory("Data/config").FullName, "GoodsInfo.bytes");
        File.WriteAllBytes(file, rows.copyData());
        AssetStore.AddFolder(folder.FullName);
        table = WaresReader.getInstance();
        folder.Delete(recursive: true);
    }

    [Benchmark, BenchmarkCategory("load")]
    public void Load() => table.reload();

    [Benchmark(Baseline = true), BenchmarkCategory("load")]
    public Goods[] LoadMessagePack() => MessagePackSerializer.Deserialize<Goods[]>(rowsMessagePack);

    [Benchmark, BenchmarkCategory("look up")]
    public GoodsInfo LookUp() => table.getItem(12_345)!;

    [Benchmark(Baseline = true), BenchmarkCategory("look up")]
    public GoodsInfo LookUpDictionary() => plain[12_345];

    private static GoodsInfo Create(uint id) => new()
    {
        id = id,
        discount = 100,
        commodityName = new LangText { langID = id, langSheet = 3 },
        rewards = [id, id + 1],
        conditions = [new() { conditionType = 2, conditionValue = 30, validate = true }],
        costs = [new() { costItemType = 1, costItemCount = 500 }],
    };

    [MessagePackObject]
    public class Goods
    {
        [Key(0)] public uint id;
        [Key(1)] public int discount;
        [Key(2)] public Text commodityName;
        [Key(3)] public List<uint> rewards;
        [Key(4)] public List<Condition> conditions;
        [Key(5)] public List<Cost> costs;

        public static Goods Of(GoodsInfo row) => new()
        {
            id = row.id,
            discount = row.discount,
            commodityName = new() { langID = row.commodityName.langID, langSheet = row.commodityName.langSheet },
            rewards = row.rewards,
            conditions = [new() { conditionType = 2, conditionValue = 30, validate = true }],
            costs = [new() { costItemType = 1, costItemCount = 500 }],
        };
    }

    [MessagePackObject]
    public class Text
    {
        [Key(0)] public uint langID;
        [Key(1)] public byte langSheet;
    }

    [MessagePackObject]
    public class Condition
    {
        [Key(0)] public int conditionType;
        [Key(1)] public int conditionValue;
        [Key(2)] public bool validate;
    }

    [MessagePackObject]
    public class Cost
    {
        [Key(0)] public int costItemType;
        [Key(1)] public int costItem;
        [Key(2)] public int costItemCount;
    }
}
