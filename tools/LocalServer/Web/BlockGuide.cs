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
        3. Decompose spare blocks for essence, and spend it to level up the others.
        4. Each extractor level lets you unlock three more cells.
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
        4. You can save four layouts and switch between them in the camp.
        """);
}
