using System.Net;

namespace LocalServer.Web;

/// <summary>The pages that the guide button of the block board opens, depending on the level of the player's magic bottle.</summary>
internal static class BlockGuide
{
    public static void SendBasic(HttpListenerContext request) => request.SendText("""
        魔盘入门

        1. 提取器会随时间产出魔气。带着魔瓶下地下城，回营后把瓶里的魔气注入提取器。
        2. 消耗魔气提取魔块，再把魔块拖上魔盘，即可获得它的属性。
        3. 分解多余的魔块得到魔精，用魔精升级魔块。
        4. 提取器每升一级，可以再解锁三个格子。

        The board: first steps

        1. The extractor produces magic gas over time. Carry the magic bottle in the dungeon, and pour its gas into the extractor.
        2. Spend gas to draw blocks, and drag them onto the board to gain their attributes.
        3. Break up spare blocks for essence, and spend it to level up the others.
        4. Each extractor level lets you unlock three more cells.

        魔盤入門

        1. 提取器會隨時間產出魔氣。帶著魔瓶下地下城，回營後把瓶裡的魔氣注入提取器。
        2. 消耗魔氣提取魔塊，再把魔塊拖上魔盤，即可獲得它的屬性。
        3. 分解多餘的魔塊得到魔精，用魔精升級魔塊。
        4. 提取器每升一級，可以再解鎖三個格子。

        魔盤入門

        1. 抽出器には時間とともに魔気がたまります。魔瓶を持ってダンジョンへ行き、戻ったら中の魔気を抽出器に注入しましょう。
        2. 魔気を使って魔塊を抽出し、魔盤へドラッグすると、その能力値を得られます。
        3. 余った魔塊を分解して魔精を得て、ほかの魔塊を強化しましょう。
        4. 抽出器のレベルが上がるたびに、マスをさらに3つ解放できます。

        마법판 입문

        1. 추출기는 시간이 지나며 마기를 모읍니다. 마법 병을 던전에 가져갔다가 돌아와 병의 마기를 추출기에 부으세요.
        2. 마기를 써서 블록을 추출하고 판으로 끌어 놓으면 그 능력치를 얻습니다.
        3. 남는 블록을 분해해 마정을 얻고, 다른 블록을 강화하세요.
        4. 추출기 레벨이 오를 때마다 칸을 세 개 더 해금할 수 있습니다.
        """);

    public static void SendAdvanced(HttpListenerContext request) => request.SendText("""
        魔盘进阶

        1. 带孔的格子会把魔块的颜色送入宝石罗盘。中圈被覆盖即可，内圈与四角需要10级魔块的中心。
        2. 魔块达到所需等级后，可以消耗其他魔块解锁它未激活的能力。
        3. 重置等级会返还魔精，已解锁的能力保持不变。
        4. 可以保存四套方案，在营地里随时切换。

        The board: advanced

        1. Cells with a socket feed the gem compass. The middle ring takes any block; the others need the centre of a level 10 block.
        2. Once a block has the required level, spend other blocks to unlock its inactive abilities.
        3. Resetting a block's level returns essence, and unlocked abilities stay active.
        4. You can save four plans and switch between them in the camp.

        魔盤進階

        1. 帶孔的格子會把魔塊的顏色送入寶石羅盤。中圈被覆蓋即可，內圈與四角需要10級魔塊的中心。
        2. 魔塊達到所需等級後，可以消耗其他魔塊解鎖它未激活的能力。
        3. 重置等級會返還魔精，已解鎖的能力保持不變。
        4. 可以保存四套方案，在營地裡隨時切換。

        魔盤上級編

        1. 穴のあるマスは魔塊の色を宝石の羅針盤へ送ります。中の輪は覆うだけ、内輪と四隅はLv.10の魔塊の中心が必要です。
        2. 必要なレベルに達した魔塊は、ほかの魔塊を消費して未解放の能力を解放できます。
        3. レベルを戻すと魔精が返り、解放した能力はそのまま残ります。
        4. プランは4つ保存でき、野営地で切り替えられます。

        마법판 심화

        1. 홈이 있는 칸은 블록의 색을 보석 나침반에 보냅니다. 가운데 고리는 덮기만 하면 되고, 안쪽 고리와 모서리는 10레벨 블록의 중심이 필요합니다.
        2. 필요한 레벨이 된 블록은 다른 블록을 소모해 비활성 능력을 해금할 수 있습니다.
        3. 레벨을 되돌리면 마정을 돌려받고, 해금한 능력은 그대로 남습니다.
        4. 배치를 네 개까지 저장하고 야영지에서 바꿀 수 있습니다.
        """);
}
