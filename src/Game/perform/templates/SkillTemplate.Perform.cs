using brav.vrk.battle.perform.common;
using Engine;
using Engine.Graphics;

public static partial class ProtoC
{
    public partial class SkillTemplate
    {
        // What presentation templates keep for one use. None of it is saved, so each is null after a load.
        public partial class BODY
        {
            public PlayLinkParticleData? playLinkParticleData;
            public PlayParticleWorldSpaceData? playParticleWorldSpaceData;
            public BuffLifeShowData? buffLifeShowData;
            public ChangeFogSettingData? changeFogSetting;
            public MaterialLookData? materialLook;

            /// <summary>True once a template has done the one-time work of its first rendered frame.</summary>
            public bool performInited;

            /// <summary>The model's scale when a scaling template began.</summary>
            public float startScale;

            /// <summary>The engine time at which a pulse began; null while there is none.</summary>
            public double? pulseStartTime;

            /// <summary>A template's claim on the main camera; null until it first moves it.</summary>
            public Handle? activeCameraHandle;

            public partial class SkillWarning
            {
                public PerformSkillWarningData? performData;
            }
        }
    }

    public partial class PlayParticleData
    {
        /// <summary>The effects of this use are shown.</summary>
        public bool inited;

        public readonly List<ParticleItem> particleItemList = [];
    }

    public sealed class PlayLinkParticleData
    {
        public Node? sourceTransform;
        public Node? targetTransform;
        public Node? particleTransform;
        public Node? particleHead;
        public Node? particleTail;
    }

    public sealed class PlayParticleWorldSpaceData
    {
        public readonly List<Node> particles = [];
    }

    public sealed class BuffLifeShowData
    {
        public bool inited;
        public Node? particle;
        public Material? particle_material;
    }

    public sealed class ChangeFogSettingData
    {
        public int totaTime;
        public Color startColor;

        /// <summary>The start distance of linear fog, the density of any other.</summary>
        public float startValue;
    }

    public sealed class MaterialLookData
    {
        public MaterialChangeRequest? changeRequest;
    }
}
