/*
 * Checks how figures look: which parts show, which shader and material values apply, and how
 * meshes are merged. The tests run skill templates or call the controls directly, then read the
 * nodes and materials below a unit's visual. Whether settle comes before or after a change
 * matters, because it lets the models finish loading; tests about late loading therefore make
 * their change first. The last two tests work on a cloned skeleton without a unit.
 */
using System.Numerics;
using brav.vrk.battle.perform.common;
using brav.vrk.battle.perform.skill.templates;
using brav.vrk.battle.perform.utils;
using Engine;
using Engine.Graphics;
using Engine.Stage;
using game.ui.common;
using static ProtoC;

namespace Game.Tests.perform;

public sealed class LookTests : PerformFixture
{
    /// <summary>
    /// Read anew at each use, so a check sees the material that the renderer has at that moment.
    /// </summary>
    private Shader shader => visual(monster).GetBelow<SkinnedRenderer>()!.Material.Shader;

    [Fact]
    public void Armour_and_helmet_cover_body_and_head_and_the_demon_form_covers_all()
    {
        settle();
        // Body and head are missing from the list because armour and helmet cover them.
        Assert.Equal(["armour", "helmet", "sword"], shownParts(visual(hero)));
        Node sword = visual(hero).FindBelow("sword")!;
        Assert.Equal(("R_Hand_Weapon_Dummy", Vector3.UnitZ), (sword.Parent!.Name, sword.LocalPosition));

        run(new TransformDemon { demonID = (int)DEMON });
        settle();
        Assert.Equal(["horns", "sword"], shownParts(visual(hero)));

        run(new DeTransformDemon());
        // No settle comes before this check, so the parts have to be back without another wait for
        // loading.
        Assert.Equal(["armour", "helmet", "sword"], shownParts(visual(hero)));
    }

    [Fact]
    public void Hiding_a_model_that_is_still_loading_waits_for_its_last_part()
    {
        // Runs before settle, while parts are still to come. The probe keeps the skill going, so
        // that its end doesn't make the model visible again.
        run(new ChangeModelVisible { visible = false }, probe("keeps the skill running"));
        settle();
        // Proves that the model did load, since an empty list of shown parts would also fit a
        // figure that never arrived.
        Assert.NotNull(visual(hero).FindBelow("body"));
        Assert.Empty(shownParts(visual(hero)));
    }

    [Fact]
    public void A_hidden_cloak_stays_hidden_while_the_figure_moves()
    {
        settle();
        hero.avatarControl!.showCloak(false);
        render(3);
        // The cloak is hidden by a bone scale of zero, which the animation of the rendered frames
        // must not overwrite.
        Assert.Equal(Vector3.Zero, hero.avatarControl.getBoneByName("Pifeng_01")!.LocalScale);
    }

    [Fact]
    public void The_oldest_material_overlay_shows_until_the_original_returns()
    {
        settle();
        Perform_MaterialControl materials = monster.materialControl!;
        MaterialChangeRequest stealth = MaterialChangeRequest.createStealth(materials.getChangeRequest());
        materials.addChangeRequest(stealth);
        run(new PlayFrozenEffect { target = SKILL_TARGET.ST_TARGET, length = 4 * LOGIC_FRAME }, probe("lasts", length: 4 * LOGIC_FRAME));
        step();
        // Stealth was added first, so it wins although the frozen effect came later.
        Assert.Equal(Shader.Stealth, shader);

        materials.rmvChangeRequest(stealth);
        step();
        Assert.Equal(Shader.Frozen, shader);

        // Five steps outlast the effect's four logic frames, so no overlay is left.
        step(5);
        Assert.Equal(Shader.Lit, shader);
    }

    [Fact]
    public void An_overlay_that_replaces_another_within_one_frame_shows()
    {
        settle();
        Perform_MaterialControl materials = monster.materialControl!;
        MaterialChangeRequest stealth = MaterialChangeRequest.createStealth(materials.getChangeRequest());
        materials.addChangeRequest(stealth);
        step();
        // Removal and addition fall between two steps, so the control never gets a step without an
        // overlay in between.
        materials.rmvChangeRequest(stealth);
        materials.addChangeRequest(MaterialChangeRequest.createPatrify(materials.getChangeRequest(), 0.5f));
        step();
        Assert.Equal(Shader.Stone, shader);
    }

    [Theory]
    [InlineData(330, 0.8f)]
    [InlineData(0, 0)]
    public void A_flash_peaks_half_way_and_leaves_nothing_behind(int length, float peak)
    {
        settle();
        // Kept from the start, so both checks below read the same material.
        Material material = visual(hero).GetBelow<SkinnedRenderer>()!.Material;
        // The end value of 800 stands for 0.8. The probe lasts 330 even when the flash has length
        // 0, so that case is drawn while the skill runs and must give 0.
        run(new FlashEffect { emissionEndValue = 800, length = length }, probe("lasts", length: 330));
        render(6);
        Assert.Equal(peak, material.GetFloat(MaterialProperty.Emission), 0.01f);
        step(7);
        Assert.Equal(0, material.GetFloat(MaterialProperty.Emission));
    }

    [Fact]
    public void A_rim_light_reaches_a_model_that_loads_later()
    {
        // Started before settle, so the light has to be applied to a model that arrives
        // afterwards.
        run(new ChangeFresnelAdv { target = SKILL_TARGET.ST_TARGET, length = 330, alpha = 1000 }, probe("lasts", length: 330));
        settle();
        render();
        Assert.Equal(1, visual(monster).GetBelow<SkinnedRenderer>()!.Material.GetFloat(MaterialProperty.EffectRimOn));
    }

    [Fact]
    public void Merged_meshes_keep_their_bones_with_one_material_or_several()
    {
        // A clone, because composing adds renderers to the skeleton and the loaded asset should
        // stay as it is.
        Node skeleton = AssetStore.Load<Node>(SKELETON)!.Clone();
        SkinnedRenderer part = AssetStore.Load<Node>("Test/body")!.GetBelow<SkinnedRenderer>()!;
        Mesh source = part.Mesh!;

        SkinnedRenderer merged = SkinnedMeshCombineUtils.compose(skeleton, [part, part], combine: true);
        MeshVertex last = merged.Mesh!.Vertices[^1];
        // The last vertex belongs to the second copy of the part. Its bone index may differ from
        // the source, but must lead to a bone of the same name.
        Assert.Equal(source.BoneNames[source.Vertices[^1].Bones.X], merged.Bones[last.Bones.X]!.Name);
        // The two parts share one texture side by side, so the second one's coordinates are halved
        // and moved right by 0.5: (1, 1) becomes (1, 0.5).
        Assert.Equal(source.Vertices[^1].Uv / 2 + new Vector2(0.5f, 0), last.Uv);

        SkinnedRenderer joined = SkinnedMeshCombineUtils.compose(skeleton, [part, part], combine: false);
        // Composing again on the same skeleton destroys the renderer made before, so don't hold on
        // to it.
        Assert.False(merged.IsAlive());
        Assert.Equal((2, 2), (joined.Mesh!.Sections.Length, joined.SectionMaterials.Length));
    }

    [Fact]
    public void The_preview_shows_exactly_the_last_data()
    {
        Node skeleton = AssetStore.Load<Node>(SKELETON)!.Clone();
        var preview = new RolePreview(skeleton);
        preview.setData(new RolePreviewData { headAssetPath = "Test/helmet", clothAssetPath = "Test/armour", mainWeaponAssetPath = "Test/sword" });
        preview.setupRotate(10);
        Assert.Equal(["armour", "helmet", "sword"], shownParts(skeleton));
        // Turning by 10 lowers the angle, and -10 reads as 350.
        Assert.Equal(350, skeleton.LocalAngles.Y, 0.01f);

        preview.setData(new RolePreviewData { headAssetPath = "Test/head", clothAssetPath = "Test/body", hairColor = new FixedColor { r = 255 } });
        // The sword isn't in the new data, so it has to go along with the old head and cloth.
        Assert.Equal(["body", "head"], shownParts(skeleton));
        Assert.Equal(new Color(1, 0, 0), skeleton.FindBelow("head")!.Get<Renderer>()!.Material.GetColor(MaterialProperty.HairColor));
        // New data also undoes the earlier turn.
        Assert.Equal(Quaternion.Identity, skeleton.LocalRotation);
    }
}
