using Engine;
using Engine.Graphics;

namespace brav.ui;

public enum UIATLAS_TYPE
{
    UIAT_WEAPON,
    UIAT_EQUIP,
    UIAT_JEWELRY,
    UIAT_ITEM,
    UIAT_FASHION,
    UIAT_OTHER,
    UIAT_MOKUAI,
    UIAT_COUNT,
}

/// <summary>The atlases that icons are taken from, on the root of all screens.</summary>
public sealed partial class UIAtlasManager : Component
{
    [Stored] public Atlas[] atlases = [];

    public Atlas getAtlas(UIATLAS_TYPE type) => atlases[(int)type];
}
