using Engine.Graphics;

namespace brav.vrk.common.etc;

// The settings themselves, in the order of the table.
public sealed partial class GlobalConfigReader
{
    public byte reviveCount = 5;
    public uint season_card_purchase_deadline;

    public byte hero_search_order;
    public float input_cache_time;
    public int dead_body_start_sink_time, dead_body_sink_speed;
    [Within(1)] public int initial_bag;
    public int initial_attack, hero_armor_dmgdecrease_threshold, hero_armor_dmgdecrease_threshold_levelup;
    public uint gold_Item_reward_id;
    public int magic_gas_foot, magic_gas_hand, magic_gas_body, magic_gas_change, magic_gas_change_once;
    public uint landing_time, init_equip_reward;
    [Within(0, 100)] public int init_equip_reward_count;
    public uint falldown_duration;
    public int hero_resist_dmgdecrease_threshold, hero_resist_dmgdecrease_threshold_levelup, area_damage_rate;
    public string area_damage_template = "";
    public int unparalleled, magic_gas_damage, hero_levelup_addhp, hero_levelup_addmp, hero_base_velocity,
        hero_base_vision;
    public uint hp_item_drop, mp_item_drop;
    public ushort hero_intelligence_mana;
    public uint hero_levelup_addpoint;
    public ushort hero_strangth_blockvalue, hero_strangth_addtionaldamage, hero_base_min_dmg,
        hero_strangth_damage_stagger, hero_base_max_dmg, hero_base_aspd, hero_agility_attackspeed, hero_agility_crit,
        hero_agility_dodge, hero_agility_spellspeed, hero_vigour_armor, hero_vigour_hp, hero_strangth_hp,
        hero_vigour_additionalrecover_hp, hero_intelligence_additionalrecover_mana, hero_intelligence_magicpower,
        hero_crit_translate_critrate, hero_crit_translate_critrate_levelup, hero_tough_translate_tough,
        hero_tough_translate_toughrate_levelup, hero_base_crit_rate, hero_dodge_threshold,
        hero_dodge_threshold_levelup, hero_base_dodge_rate, hero_base_block_rate, hero_base_crit_dmg;
    public int magic_gas_lucky;
    public uint falldown_start_time;
    public int item_move_speed, pick_range;
    public Color hero_hp_100, hero_hp_30, hero_hp_20, hero_hp_10, monster_hp_100, monster_hp_30, monster_hp_20,
        monster_hp_10, hero_mp_active, hero_mp_inactive;
    public int boss_distance;
    public uint put_unit_delay, ghost_buff_id;
    public string strength_desc = "", legerity_desc = "", intellect_desc = "", physique_desc = "";
    public uint monster_power_buff_id, arena_floor, clear_reward_coins, clear_reward_diamonds;
    public int flash_up_attr, dual_wield_main_damage, dual_wield_assistant_damage, hero_intelligence_magicpower_ex;
    public uint treature_find_buff_id, corpse_item_min = 3, corpse_item_max = 5, reduce_damage_normal,
        reduce_damage_difficult, reduce_damage_guildBattle, reduce_damage_default, reduce_damage_arena;
    public int hero_all_resist;
    public float hero_mg_max_size;
    public Color team_hp_100, team_hp_30, team_hp_20, team_hp_10;
    public uint ui_gold_id, ui_diamond_id, ui_token_id, ui_fCash_id, ui_guildCash_id, ui_guildContribution_id,
        ui_guildCoin_id, ui_MagGas_id, ui_MagExp_id, ui_recharge_id, ui_amulet_exp_id, ui_amulet_fragment_id,
        ui_bopi_id, ui_voucherCash_id;
    public ushort hero_haste_translate_aspd, hero_haste_translate_aspd_levelup;
    public uint bopi_recover_count, ui_rcash;
    public string levelup_template = "", tanshe_template = "", huixuan_template = "", shadow_revive_template = "";
    public int revive_mcash_nums, bopi_bag_require_count;
    public string bopi_template = "";
    public int affix_max_level;
    public uint bopidao_shop_id, bopi_max_count, wait_inviteNextfloor_timeout, mokuai_max_count;
    public int tutorial_exchange_mokuai_limit_count;
    public uint inheritEquip_limit_Exp, max_damage;
    public readonly List<uint> arena_reward = [];
    public uint friend_teleport, twilight_card_money_add, ghost_card_money_add, twilight_card_exp_add,
        ghost_card_exp_add, pet_buff_id;
    public Color default_chat_color, twilight_card_chat_color, ghost_card_chat_color;
    public string default_chat_bg = "", twilight_card_chat_bg = "", ghost_card_chat_bg = "";
    public Color default_chat_bg_color, twilight_card_chat_bg_color, ghost_card_chat_bg_color;
    public int attack_level_up_delta_level;
    public readonly List<int> create_character_cost_list = [];
    public int attack_level_down_delta_level, inject_cost;
    public uint init_magic_bottle, extractor_accelerate, world_chat_cost;
    public Color chat_bgcolor_others, chat_bgcolor_mine;
    public uint battle_max_frame_count, world_chat_level_condition, free_world_chat_times;
    public int world_chat_cooldown, normal_chat_cooldown, seasoncard_buy_bopi_count, normal_buy_bopi_count,
        novice_guide_floor;
    public uint unlock_mokuai_max_level, max_activity_lottery, shield_cannot_trigger_ability,
        guide_pray_item_generate_id, talent_condition_handbook_count;
    public byte talent_on_off, taoism_revert_count, taoism_revert_count_VIP, taoism_revert_floor;
    public uint guild_system_level_condition;
    public int private_chat_load_time, world_chat_load_time, guild_chat_load_time, max_guild_icon_count;
    public string tmp_back_banner = "";
    public long report_damage_minValue;
    public Color boss_hp_1, boss_hp_2, boss_hp_3, boss_hp_4, boss_hp_5, boss_hp_6, boss_hp_7, boss_hp_8, boss_hp_9,
        boss_hp_10;
    public byte guild_hunterReward_member_count_condition;
    public uint curse_bottle;
    public byte magic_tree, furnace;
    public string mopan_guide_low = "", mopan_guide_high = "";
    public byte grand_prize_amulet_level, grand_prize_chip_level;
    [Within(1)] public byte amulet_orderup_levels;
    public uint curse_skill_id;
    public byte curse_count;
    public int novice_equip_generator, serach_count_limit;
    public string curse_buff_path = "";
    public int sign_level_condition;
    public readonly List<int> guild_battle_drop_itemID_list = [];
    public int guild_battle_revive_time, guild_battle_max_count, guild_battle_summary_floor;
    public Color guild_battle_same_guild_name_color;
    public int finalSkill_skillMonster_energyIncrement, finalSkill_putInUnit_energyIncrement,
        guild_battle_name_distance;
    public string check_timeout = "";
    public int leave_guild_cooldown_time;

    /// <summary>Stops at the first setting that can't be parsed; it and the following ones keep their default values.</summary>
    private bool initFields() =>
        read(ref hero_search_order)
        && read(ref input_cache_time)
        && read(ref dead_body_start_sink_time)
        && read(ref dead_body_sink_speed)
        && read(ref initial_bag)
        && read(ref initial_attack)
        && read(ref hero_armor_dmgdecrease_threshold)
        && read(ref hero_armor_dmgdecrease_threshold_levelup)
        && read(ref gold_Item_reward_id, "gold_Item_reward_id ")
        && read(ref magic_gas_foot)
        && read(ref magic_gas_hand)
        && read(ref magic_gas_body)
        && read(ref magic_gas_change)
        && read(ref magic_gas_change_once)
        && read(ref landing_time)
        && read(ref init_equip_reward)
        && read(ref init_equip_reward_count)
        && read(ref falldown_duration)
        && read(ref hero_resist_dmgdecrease_threshold)
        && read(ref hero_resist_dmgdecrease_threshold_levelup)
        && read(ref area_damage_rate)
        && read(ref area_damage_template)
        && read(ref unparalleled)
        && read(ref magic_gas_damage)
        && read(ref hero_levelup_addhp)
        && read(ref hero_levelup_addmp)
        && read(ref hero_base_velocity)
        && read(ref hero_base_vision)
        && read(ref hp_item_drop)
        && read(ref mp_item_drop)
        && read(ref hero_intelligence_mana)
        && read(ref hero_levelup_addpoint)
        && read(ref hero_strangth_blockvalue)
        && read(ref hero_strangth_addtionaldamage)
        && read(ref hero_base_min_dmg)
        && read(ref hero_strangth_damage_stagger)
        && read(ref hero_base_max_dmg)
        && read(ref hero_base_aspd)
        && read(ref hero_agility_attackspeed)
        && read(ref hero_agility_crit)
        && read(ref hero_agility_dodge)
        && read(ref hero_agility_spellspeed)
        && read(ref hero_vigour_armor)
        && read(ref hero_vigour_hp)
        && read(ref hero_strangth_hp)
        && read(ref hero_vigour_additionalrecover_hp)
        && read(ref hero_intelligence_additionalrecover_mana)
        && read(ref hero_intelligence_magicpower)
        && read(ref hero_crit_translate_critrate)
        && read(ref hero_crit_translate_critrate_levelup)
        && read(ref hero_tough_translate_tough)
        && read(ref hero_tough_translate_toughrate_levelup)
        && read(ref hero_base_crit_rate)
        && read(ref hero_dodge_threshold)
        && read(ref hero_dodge_threshold_levelup)
        && read(ref hero_base_dodge_rate)
        && read(ref hero_base_block_rate)
        && read(ref hero_base_crit_dmg)
        && read(ref magic_gas_lucky)
        && read(ref falldown_start_time)
        && read(ref item_move_speed)
        && read(ref pick_range)
        && read(ref hero_hp_100)
        && read(ref hero_hp_30)
        && read(ref hero_hp_20)
        && read(ref hero_hp_10)
        && read(ref monster_hp_100)
        && read(ref monster_hp_30)
        && read(ref monster_hp_20)
        && read(ref monster_hp_10)
        && read(ref hero_mp_active)
        && read(ref hero_mp_inactive)
        && read(ref boss_distance)
        && read(ref put_unit_delay)
        && read(ref ghost_buff_id, "ghost_buff")
        && read(ref strength_desc)
        && read(ref legerity_desc)
        && read(ref intellect_desc)
        && read(ref physique_desc)
        && read(ref monster_power_buff_id, "monster_power_buff")
        && read(ref arena_floor)
        && read(ref clear_reward_coins)
        && read(ref clear_reward_diamonds)
        && read(ref flash_up_attr)
        && read(ref dual_wield_main_damage)
        && read(ref dual_wield_assistant_damage)
        && read(ref hero_intelligence_magicpower_ex)
        && read(ref treature_find_buff_id)
        && read(ref corpse_item_min)
        && read(ref corpse_item_max)
        && read(ref reduce_damage_normal)
        && read(ref reduce_damage_difficult)
        && read(ref reduce_damage_guildBattle)
        && read(ref reduce_damage_default)
        && read(ref reduce_damage_arena)
        && read(ref hero_all_resist)
        && read(ref hero_mg_max_size)
        && read(ref team_hp_100)
        && read(ref team_hp_30)
        && read(ref team_hp_20)
        && read(ref team_hp_10)
        && read(ref ui_gold_id, "ui_gold")
        && read(ref ui_diamond_id, "ui_diamond")
        && read(ref ui_token_id, "ui_token")
        && read(ref ui_fCash_id)
        && read(ref ui_guildCash_id)
        && read(ref ui_guildContribution_id)
        && read(ref ui_guildCoin_id)
        && read(ref ui_MagGas_id)
        && read(ref ui_MagExp_id)
        && read(ref ui_recharge_id, "ui_recharge")
        && read(ref ui_amulet_exp_id)
        && read(ref ui_amulet_fragment_id)
        && read(ref ui_bopi_id)
        && read(ref ui_voucherCash_id)
        && read(ref hero_haste_translate_aspd)
        && read(ref hero_haste_translate_aspd_levelup)
        && read(ref bopi_recover_count)
        && read(ref ui_rcash)
        && read(ref levelup_template)
        && read(ref tanshe_template)
        && read(ref huixuan_template)
        && read(ref shadow_revive_template)
        && read(ref revive_mcash_nums)
        && read(ref bopi_bag_require_count)
        && read(ref bopi_template)
        && read(ref affix_max_level)
        && read(ref bopidao_shop_id)
        && read(ref bopi_max_count)
        && read(ref wait_inviteNextfloor_timeout)
        && read(ref mokuai_max_count)
        && read(ref tutorial_exchange_mokuai_limit_count)
        && read(ref inheritEquip_limit_Exp)
        && read(ref max_damage)
        && read(arena_reward, ';')
        && read(ref friend_teleport)
        && read(ref twilight_card_money_add)
        && read(ref ghost_card_money_add)
        && read(ref twilight_card_exp_add)
        && read(ref ghost_card_exp_add)
        && read(ref pet_buff_id)
        && read(ref default_chat_color)
        && read(ref twilight_card_chat_color)
        && read(ref ghost_card_chat_color)
        && read(ref default_chat_bg)
        && read(ref twilight_card_chat_bg)
        && read(ref ghost_card_chat_bg)
        && read(ref default_chat_bg_color)
        && read(ref twilight_card_chat_bg_color)
        && read(ref ghost_card_chat_bg_color)
        && read(ref attack_level_up_delta_level)
        && read(create_character_cost_list, ',', "create_character_cost")
        && read(ref attack_level_down_delta_level)
        && read(ref inject_cost)
        && read(ref init_magic_bottle)
        && read(ref extractor_accelerate)
        && read(ref world_chat_cost)
        && read(ref chat_bgcolor_others)
        && read(ref chat_bgcolor_mine)
        && read(ref battle_max_frame_count)
        && read(ref world_chat_level_condition)
        && read(ref free_world_chat_times)
        && read(ref world_chat_cooldown)
        && read(ref normal_chat_cooldown)
        && read(ref seasoncard_buy_bopi_count)
        && read(ref normal_buy_bopi_count)
        && read(ref novice_guide_floor)
        && read(ref unlock_mokuai_max_level)
        && read(ref max_activity_lottery)
        && read(ref shield_cannot_trigger_ability)
        && read(ref guide_pray_item_generate_id)
        && read(ref talent_condition_handbook_count)
        && read(ref talent_on_off)
        && read(ref taoism_revert_count)
        && read(ref taoism_revert_count_VIP)
        && read(ref taoism_revert_floor)
        && read(ref guild_system_level_condition)
        && read(ref private_chat_load_time)
        && read(ref world_chat_load_time)
        && read(ref guild_chat_load_time)
        && read(ref max_guild_icon_count)
        && read(ref tmp_back_banner)
        && read(ref report_damage_minValue)
        && read(ref boss_hp_1)
        && read(ref boss_hp_2)
        && read(ref boss_hp_3)
        && read(ref boss_hp_4)
        && read(ref boss_hp_5)
        && read(ref boss_hp_6)
        && read(ref boss_hp_7)
        && read(ref boss_hp_8)
        && read(ref boss_hp_9)
        && read(ref boss_hp_10)
        && read(ref guild_hunterReward_member_count_condition)
        && read(ref curse_bottle)
        && read(ref magic_tree)
        && read(ref furnace)
        && read(ref mopan_guide_low)
        && read(ref mopan_guide_high)
        && read(ref grand_prize_amulet_level)
        && read(ref grand_prize_chip_level)
        && read(ref amulet_orderup_levels)
        && read(ref curse_skill_id)
        && read(ref curse_count)
        && read(ref novice_equip_generator)
        && read(ref serach_count_limit)
        && read(ref curse_buff_path)
        && read(ref sign_level_condition)
        && read(guild_battle_drop_itemID_list, ',')
        && read(ref guild_battle_revive_time)
        && read(ref guild_battle_max_count)
        && read(ref guild_battle_summary_floor)
        && read(ref guild_battle_same_guild_name_color)
        && read(ref finalSkill_skillMonster_energyIncrement)
        && read(ref finalSkill_putInUnit_energyIncrement)
        && read(ref guild_battle_name_distance)
        && read(ref check_timeout)
        && read(ref leave_guild_cooldown_time);
}
