using brav.vrk.battle.perform.etc;

public static partial class ProtoC
{
    /// <summary>
    /// Decides which animation each layer of a unit shows: layer 0 for the legs, layer 1 for the rest of the body. The logic
    /// writes it and the presentation only reads it, so that a replayed or loaded battle shows the same animations.
    /// </summary>
    [Record]
    [RegisterControl(typeof(BattleUnit), Routine = true)]
    public partial class AnimationControl : UnitControlBase
    {
        public const int LAYER_COUNT = 2;

        public List<AnimationRunningParams> runningParams; // one for each layer
        public AnimationPlayInfo currentInfo;
        public uint modelID; // the unit row whose model is shown

        public AnimationControl() { }

        public AnimationControl(BattleUnit owner) : base(owner)
        {
            runningParams = [new(), new()];
            currentInfo = new AnimationPlayInfo(LAYER_COUNT);
        }

        public static bool testEnable(BattleUnit unit) => (UNIT_TYPE)unit.type
            is UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_WILDLING or UNIT_TYPE.HT_EVENT or UNIT_TYPE.HT_ALTAR_TAOISMCOMPASS
            or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE or UNIT_TYPE.HT_NPC or UNIT_TYPE.HT_TRAP or UNIT_TYPE.HT_PET
            or UNIT_TYPE.HT_ZONGZI;

        public override bool isEnabled() => testEnable(getOwner());

        public override void open() => reset();

        public override void routine(int deltaTime)
        {
            reCalcAnimationBlendParam();
            updateAnimationParams();
        }

        public void reset()
        {
            UnitInfo info = getOwner().getInfo()!;
            modelID = info.id;
            currentInfo.clear();
            setBlendParameter((byte)info.modelCombineInfo.blendParam);
            initAnimationParam();
        }

        /// <summary>Sets the stance for the unit's weapons. Ignored while a stance is forced.</summary>
        public void setBlendParameter(byte value)
        {
            if (!currentInfo.blendInfo.isForced)
                currentInfo.blendInfo.blendParam = value;
        }

        public void setForceBlendParam(byte value) => currentInfo.blendInfo.forceBlendParam = value;

        public void clearForceBlendParam() => setForceBlendParam(AnimationBlendParam.NOT_FORCED);

        public void setRotateSign(byte sign) => currentInfo.blendInfo.rotateSign = sign;

        public void setSpeedMultiplier(VInt multiplier) => currentInfo.speedMultiplier = multiplier;

        /// <summary>Takes over the model and the stance of another unit.</summary>
        public void copyBlendFrom(AnimationControl other)
        {
            modelID = other.modelID;
            currentInfo.blendInfo.copy(other.currentInfo.blendInfo);
        }

        private void reCalcAnimationBlendParam()
        {
            if ((UNIT_TYPE)getOwner().type is not (UNIT_TYPE.HT_HERO or UNIT_TYPE.HT_SHADOW or UNIT_TYPE.HT_CORPSE))
                return;
            EquipControl equip = getOwner().equip;
            Item? main = equip.getEquip(EQUIP_SLOT_TYPE.EST_MAIN_WEAPON);
            Item? assist = equip.isEquipActive(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON)
                ? equip.getEquip(EQUIP_SLOT_TYPE.EST_ASSISTANT_WEAPON)
                : null;
            setBlendParameter(AnimationBlendInfoReader.getInstance().calcBlendParam(main?.getInfo(), assist?.getInfo()));
        }
    }
}
